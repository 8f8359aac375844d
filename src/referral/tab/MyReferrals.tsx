/*
 * Shows the player's referral totals, a tab bar with the number of friends on each step, and the
 * list of friends for the chosen step. The totals, the heading and the tab numbers come from one
 * read of referralStatsProvider. The list has a provider of its own for each step, so it loads and
 * fails apart from the totals. The chosen step lives in chosenFriendStepProvider and not in this
 * component, which lets the page around it reload the same list.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { SkewedTabBar } from '../../ui/controls/SkewedTabBar.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { PagedListView } from '../../ui/lists/PagedListView.tsx';
import { Skeleton } from '../../ui/motion/Skeleton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import {
  chosenFriendStepProvider,
  FRIEND_STEPS,
  FRIEND_TABS,
  type FriendStep,
  referralStatsProvider,
  referredFriendsProvider,
} from '../data/referredFriends.ts';
import type { UserReferralStats } from '../referrals.ts';
import { FriendRow } from './FriendRow.tsx';
import css from './MyReferrals.module.css';

/**
 * Typed as a full Record, so a step added to FriendStep does not compile until it has a label
 * here.
 */
const LABELS: Readonly<Record<FriendStep, TextKey>> = {
  signedUp: 'referralScreen.signedUp',
  firstTournamentPlayed: 'referralScreen.joined',
  firstDepositMade: 'referralScreen.deposited',
};

/** The player's friends: how many, what they have brought, and who stands on which step. */
export function MyReferrals() {
  const say = useText();
  const container = useContainer();
  // Data wins over an error: the retry view appears only when there is nothing to show, and a
  // failed reload leaves the known totals in place. While neither is there, Sums draws skeletons.
  const { data, status } = useProvider(referralStatsProvider);
  const step = useProvider(chosenFriendStepProvider);
  // Falls back to 0 while unknown, and the heading then leaves the number out. With 3 friends it
  // ends in " (3)"; with none there is no " (0)".
  const count = data?.totalFriendsReferred ?? 0;
  return (
    <>
      {!data && status === 'error' ? (
        <ErrorRetryView onRetry={() => container.invalidate(referralStatsProvider)} />
      ) : (
        <Sums stats={data} />
      )}
      <h2 className={classes(text.head, css.title)}>
        {say('referralScreen.myReferrals')}
        {count > 0 && ` (${count})`}
      </h2>
      <SkewedTabBar
        id={FRIEND_TABS}
        label={say.plain('referralScreen.myReferrals')}
        className={css.tabs!}
        labels={FRIEND_STEPS.map((one) => (
          <span key={one} className={css.tab}>
            <b>{data?.[one]}</b> {say(LABELS[one])}
          </span>
        ))}
      />
      <Friends key={step} step={step} />
    </>
  );
}

function Sums({ stats }: { stats: UserReferralStats | undefined }) {
  const say = useText();
  return (
    <dl className={css.sums} aria-busy={!stats}>
      <div>
        <dt>
          <Picture name="things/friends.svg" className={css.sign} />
          <span>{say('referralScreen.friendsReferred')}</span>
        </dt>
        <dd>{stats ? stats.totalFriendsReferred : <Skeleton className={css.unknown} />}</dd>
      </div>
      <div>
        <dt>
          <Picture name="svgs/bonus.svg" className={css.sign} />
          <span>{say('referralScreen.moneyEarned')}</span>
        </dt>
        <dd>{stats ? <Money amount={stats.totalMoneyEarned} /> : <Skeleton className={css.unknown} />}</dd>
      </div>
    </dl>
  );
}

/**
 * MyReferrals gives this the step as its key, so another step mounts a new list instead of
 * carrying over the view state of the former one.
 */
function Friends({ step }: { step: FriendStep }) {
  const list = referredFriendsProvider({ step });
  // An empty list counts as nobody only once its loader is idle. While it is loading or has
  // failed, PagedListView stays in place, so the picture for an empty list does not flash up
  // before the answer.
  const hasNobody = useProvider(
    list,
    ({ data, loaderState }) => data.length === 0 && loaderState.kind === 'idle',
  );
  if (hasNobody) return <Picture name="custom/audience.svg" className={css.nobody} />;
  return (
    <Board className={css.friends}>
      <PagedListView
        list={list}
        rowKey={({ user }) => user.id}
        row={(friend, index) => <FriendRow friend={friend} place={index} />}
      />
    </Board>
  );
}
