import type { Ref } from '../container/container.ts';
import { type Provider, type StateHolder, stateFamily } from '../container/providers.ts';

export function writeProviderState<T>(
  ref: Pick<Ref, 'notifier'>,
  provider: Provider<T, StateHolder<T>>,
  value: T,
): void {
  ref.notifier(provider).state = value;
}

/** A text or a whole number that a few views share under a name of their own. */
export const textStateProvider = stateFamily('textStateProvider', (_, _key: { name: string }) => '');
export const intStateProvider = stateFamily('intStateProvider', (_, _key: { name: string }) => 0);
