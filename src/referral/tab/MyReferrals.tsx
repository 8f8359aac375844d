import { useContainer, useProvider } from '../../container/react.ts';
import type { TextKey } from '../../services/localization.ts';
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
import { FriendRow } from './FriendRow.tsx';
import css from './MyReferrals.module.css';

const LABELS: Readonly<Record<FriendStep, TextKey>> = {
  signedUp: 'referralScreen.signedUp',
  firstTournamentPlayed: 'referralScreen.joined',
  firstDepositMade: 'referralScreen.deposited',
};

/** The player's friends: how many, what they have brought, and who stands on which step. */
export function MyReferrals() {
  const say = useText();
  const container = useContainer();
  const { data, status } = useProvider(referralStatsProvider);
  const step = useProvider(chosenFriendStepProvider);
  if (!data && status === 'error')
    return <ErrorRetryView onRetry={() => container.invalidate(referralStatsProvider)} />;
  const count = data?.totalFriendsReferred ?? 0;
  return (
    <>
      <dl className={css.sums} aria-busy={!data}>
        <div>
          <Picture name="things/friends.svg" className={css.sign} />
          <dt>{say('referralScreen.friendsReferred')}</dt>
          <dd>{data ? count : <Skeleton className={css.unknown} />}</dd>
        </div>
        <div>
          <Picture name="svgs/bonus.svg" className={css.sign} />
          <dt>{say('referralScreen.moneyEarned')}</dt>
          <dd>{data ? <Money amount={data.totalMoneyEarned} /> : <Skeleton className={css.unknown} />}</dd>
        </div>
      </dl>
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

function Friends({ step }: { step: FriendStep }) {
  const list = referredFriendsProvider({ step });
  const hasNobody = useProvider(
    list,
    ({ data, loaderState }) => data.length === 0 && loaderState.kind === 'idle',
  );
  if (hasNobody) return null;
  return (
    <Board className={css.friends}>
      <PagedListView
        list={list}
        rowKey={({ user }) => user.id}
        row={(friend, index) => <FriendRow friend={friend} isFirst={index === 0} />}
      />
    </Board>
  );
}
