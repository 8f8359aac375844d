import { expectTypeOf, test } from 'vitest';
import type { Navigation, RouteOf } from './navigation.ts';

/** Never runs: the compiler is asked, with the whole table of the app. */
function _calls(navigation: Navigation): void {
  navigation.push('tournament', { id: '42' });
  navigation.push('settings');
  navigation.push('howToPlay', {}, { first: 1 });
  // @ts-expect-error There is no such page.
  navigation.push('tournaments');
  // @ts-expect-error Its parameter is missing.
  navigation.push('otp');
  // @ts-expect-error It has no such parameter.
  navigation.push('settings', { id: '42' });
  // @ts-expect-error Its live objects are missing.
  navigation.push('howToPlay', {});
}

test('a screen gets its parameters with their types', () => {
  type Contest = RouteOf<'tournament'>;
  expectTypeOf<Contest['params']['id']>().toEqualTypeOf<string | undefined>();
  expectTypeOf<Contest['params']['fromDeepLink']>().toEqualTypeOf<boolean>();
  expectTypeOf<RouteOf<'howToPlay'>['extra']>().toEqualTypeOf<Readonly<Record<string, number | null>>>();
});
