import type { Ref } from '../../container/ref.ts';
import type { Change } from '../../navigation/shown.ts';
import type { Orientation } from '../../platform/orientation.ts';
import { platformProvider } from '../../platform/platform.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import { type RemoteConfig, remoteConfigServiceProvider } from '../../services/config/config.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { rumProvider } from '../../services/log/rum.ts';
import { createLayoutKeeper } from './layoutKeeper.ts';

/** The orientation for the top page and its layer. A popup never turns a landscape page. */
export function orientationFor({ page, layer }: Change, config: RemoteConfig): Orientation {
  const isAcross = [page.row?.orientation, layer?.orientation].some(
    (wanted) => (typeof wanted === 'function' ? wanted(config) : wanted) === 'landscape',
  );
  return isAcross ? 'landscape' : 'portrait';
}

/** Called for each page or layer that comes on top: turns the phone and reports the page. */
export function createRouterObserver(ref: Ref): (change: Change) => void {
  /** The app starts in portrait. */
  let last: Orientation | undefined = 'portrait';
  let view: string | undefined;
  // The monitoring starts late, when the first page is already open.
  ref.listen(rumProvider, (rum) => {
    if (view) rum?.startView(view);
  });

  const keepLayouts = createLayoutKeeper();
  const turn = async (wanted: Orientation, { page }: Change) => {
    if (wanted === last) return;
    last = wanted;
    keepLayouts(page.id, wanted);
    const { orientation } = ref.read(platformProvider);
    try {
      await orientation.allow(wanted);
    } catch (error) {
      last = undefined;
      reportFailure(ref, 'setting landscape nav', error);
      if (wanted !== 'portrait') orientation.allow('portrait').catch(() => {});
    }
  };

  let shown: Change | undefined;
  const hold = () => shown && turn(orientationFor(shown, ref.read(remoteConfigServiceProvider)), shown);
  // The configuration can change the orientation of contest pages.
  ref.listen(remoteConfigServiceProvider, hold);

  return (change) => {
    shown = change;
    hold();
    const { name } = change.page;
    if (change.layer || !name) return;
    if (change.how === 'push') ref.read(analyticsServiceProvider).reportScreen(name);
    view = name;
    ref.read(rumProvider)?.startView(name);
  };
}
