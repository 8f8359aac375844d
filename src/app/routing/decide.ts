import type { Ref } from '../../container/ref.ts';
import type { PageName } from '../../navigation/pages.ts';
import { referredUserStateProvider } from '../../referral/referredUser.ts';
import { showExistingUserReferralCrowningProvider } from '../../referral/showExistingUserReferralCrowning.ts';
import { appLogger } from '../../services/log/log.ts';
import { authTokenProvider } from '../../services/session/authToken.ts';
import { type AppData, appDataLoaderNotifierProvider } from '../start/appData.ts';
import { pages } from './allPages.ts';
import { isTabletProvider } from './isTablet.ts';
import { redirect } from './redirect.ts';

/** The app opens these by itself, so after a reload their addresses are not what the player has asked for. */
const OPENED_BY_APP: readonly (PageName | undefined)[] = [
  'splash_widget',
  'tabs_unsupported',
  'signIn',
  'bad_network',
  'userLoadFailure',
  'network_error',
];

/** Whether the page about a friend's reward must be shown: to new players, and if configured, to known ones. */
const wantsCrowning = (ref: Ref, data: AppData | null) =>
  ref.read(referredUserStateProvider).status === 'valid' &&
  (data?.currUser?.signUpRewardClaimed === false || ref.read(showExistingUserReferralCrowningProvider));

function isRequested(address: string): boolean {
  const place = pages.placeAt(address);
  return address !== '/' && !(place && OPENED_BY_APP.includes(pages.chainOf(place.name)[0]));
}

interface DecideOptions {
  /** The address at the start. */
  readonly opened: string;
  readonly isPlaying: () => boolean;
}

/** Returns the function with which the router decides on the address to open. */
export function createDecide(ref: Ref, { opened, isPlaying }: DecideOptions): (address: string) => string {
  /** The address that was asked for at the start, until the player has got there. */
  let requested = isRequested(opened) ? opened : undefined;

  function decideOnce(address: string) {
    const data = ref.read(appDataLoaderNotifierProvider);
    const decision = redirect(address, {
      data,
      isTablet: ref.read(isTabletProvider),
      hasToken: ref.read(authTokenProvider) !== '',
      wantsCrowning: wantsCrowning(ref, data),
      isPlaying: isPlaying(),
      requested,
    });
    if (decision.isRequestDone) requested = undefined;
    return decision;
  }

  return (address) => {
    const passed = new Set<string>();
    let at = address;
    while (!passed.has(at)) {
      passed.add(at);
      const { to, lacksUser } = decideOnce(at);
      if (lacksUser && passed.size === 1) {
        const from = pages.placeAt(at)?.name ?? 'an unknown page';
        appLogger.error(`Current user is not there but token is present, going from ${from} to bad network`);
      }
      at = to;
    }
    return at;
  };
}
