import { apiProvider } from '../../api/client.ts';
import { InfiniteScrollDataNotifier, type PageArgs } from '../../api/pagedList.ts';
import { futureProvider, notifierFamily, provider } from '../../container/providers.ts';
import { ReferredV2UsersOpts } from '../../models/inputs.ts';
import { skewedTabBarNotifierProvider } from '../../ui/controls/SkewedTabBar.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { myReferredV2Users, userReferralv2Stats } from '../operations.ts';
import type { UserReferralV2 } from '../referrals.ts';

/** What the player's friends have brought. */
export const referralStatsProvider = futureProvider(
  'referralStatsProvider',
  (ref) => {
    const id = ref.read(currentUserStateNotifierProvider)?.id ?? '';
    return ref.read(apiProvider).send(userReferralv2Stats, { id });
  },
  { keepAlive: true },
);

/** In the order of their tabs. */
export const FRIEND_STEPS = ['signedUp', 'firstTournamentPlayed', 'firstDepositMade'] as const;
export type FriendStep = (typeof FRIEND_STEPS)[number];

class ReferredFriends extends InfiniteScrollDataNotifier<UserReferralV2, { readonly step: FriendStep }> {
  readonly pageSize = 10;
  protected readonly fetchPage = (page: PageArgs) => {
    const nobody = { signedUp: false, firstTournamentPlayed: false, firstDepositMade: false };
    const opts = ReferredV2UsersOpts({ ...nobody, [this.key.step]: true });
    return this.ref.read(apiProvider).send(myReferredV2Users, { page, opts });
  };
}

/** The friends who have taken a step, newest first. */
export const referredFriendsProvider = notifierFamily('referredFriendsProvider', ReferredFriends);

/** The id of the tabs from which one step is chosen. */
export const FRIEND_TABS = 'my-referral-tab';

export const chosenFriendStepProvider = provider<FriendStep>(
  'chosenFriendStepProvider',
  (ref) => FRIEND_STEPS[ref.watch(skewedTabBarNotifierProvider({ id: FRIEND_TABS }))] ?? 'signedUp',
);
