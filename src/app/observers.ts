import type { Ref } from '../container/container.ts';
import { rowOf } from '../navigation/addresses.ts';
import type { Change } from '../navigation/router.ts';
import { type PageOrientation, POPUPS, type PopupName } from '../navigation/routes.ts';
import type { Orientation } from '../platform/orientation.ts';
import { platformProvider } from '../platform/platform.ts';
import { analyticsServiceProvider } from '../services/analytics.ts';
import { remoteConfigServiceProvider } from '../services/config.ts';
import { errorReporterProvider } from '../services/errorReporter.ts';
import { rumProvider } from '../services/rum.ts';

const isPopup = (name: string | undefined): name is PopupName =>
  name !== undefined && Object.hasOwn(POPUPS, name);

/** How the phone is to be held for what is on top. A popup without a wish of its own takes that of its page. */
export function orientationFor({ name, isLayer, page }: Change, turnsContests: boolean): Orientation {
  const wishes: (PageOrientation | undefined)[] = [
    isLayer && isPopup(name) ? POPUPS[name] : undefined,
    page.name && rowOf(page.name).orientation,
  ];
  const isAcross = wishes.some((wish) => wish === 'landscape' || (wish === 'contest' && turnsContests));
  return isAcross ? 'landscape' : 'portrait';
}

/** Told of everything that comes to lie on top: holds the phone right, and reports what is seen. */
export function observeWith(ref: Ref): (change: Change) => void {
  let last: Orientation | undefined;

  const turn = async (wanted: Orientation) => {
    if (wanted === last) return;
    last = wanted;
    const { orientation } = ref.read(platformProvider);
    try {
      await orientation.allow(wanted);
    } catch (error) {
      last = undefined;
      ref.read(errorReporterProvider).reportFailure('setting landscape nav', error);
      if (wanted !== 'portrait') orientation.allow('portrait').catch(() => {});
    }
  };

  return (change) => {
    const config = ref.read(remoteConfigServiceProvider);
    turn(orientationFor(change, config.getBool('enable_contest_landscape_screen')));
    if (change.isLayer || !change.name) return;
    if (change.how === 'push') ref.read(analyticsServiceProvider).reportScreen(change.name);
    ref.read(rumProvider)?.startView(change.name);
  };
}
