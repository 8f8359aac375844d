/*
 * Shows a host two tabs: the players who have joined, and the prizes. The chosen tab lives in the
 * tab bar's notifier, and this code reads it from there to pick the content. The list of players
 * is read through contestUsersNotifierProvider and read anew when the number of joined players
 * changes, at a limited pace.
 */
import { useEffect, useRef } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { SkewedTabBar, skewedTabBarNotifierProvider } from '../../ui/controls/SkewedTabBar.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { useThrottled } from '../../ui/useThrottled.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import type { Contest } from '../contest.ts';
import { contestUsersNotifierProvider } from '../data/contestUsers.ts';
import { ContestPrizes } from '../page/prizes/PrizeDistributionPanel.tsx';
import css from './HostLobby.module.css';
import { ASK_EVERY_MS } from './hostEarnings.ts';

/**
 * The tab bar and the provider that is read below must get the same id, or a tap on a tab would
 * not change the content.
 */
const TABS = 'creatorView';

interface HostLobbyProps {
  readonly contest: Contest;
}

/** What a host looks at until their tournament begins: who has come, and what they will play for. */
export function HostLobby({ contest }: HostLobbyProps) {
  const say = useText();
  // Tab 0 is the players and any other value is the prizes, so the order of the labels must match
  // this.
  const tab = useProvider(skewedTabBarNotifierProvider({ id: TABS }));
  return (
    <section className={css.lobby}>
      <SkewedTabBar
        id={TABS}
        labels={[
          <span key="players">
            {say('custom.playersJoined')} <b className={css.count}>{contest.joined}</b>
          </span>,
          say('contest.prizeDistribution'),
        ]}
      />
      {tab === 0 ? (
        <JoinedPlayersList contest={contest} />
      ) : (
        <div className={css.prizes}>
          <ContestPrizes contest={contest} audience={<Audience />} />
        </div>
      )}
    </section>
  );
}

const Audience = () => <Picture name="custom/audience.svg" className={css.audience} />;

function JoinedPlayersList({ contest }: HostLobbyProps) {
  const say = useText();
  // The list is a component of its own, so its hooks, and with them the provider of the users,
  // come into play only when somebody has joined.
  if (contest.joined > 0) return <Players contest={contest} />;
  return (
    <div className={css.nobody}>
      <h2 className={classes(text.head, text.soft)}>{say('custom.startInviting')}</h2>
      <Audience />
    </div>
  );
}

function Players({ contest: { id, joined } }: HostLobbyProps) {
  const provider = contestUsersNotifierProvider({ contestId: id });
  const { status, data } = useProvider(provider);
  const { readAnew } = useNotifier(provider);
  const ownId = useProvider(currentUserStateNotifierProvider, (user) => user?.id);
  // Players may come in a burst. The throttled count keeps the list from being read once for each
  // of them.
  const count = useThrottled(joined, ASK_EVERY_MS);
  // Holds the count for which the list was last asked. It starts with the first count, so mounting
  // asks for nothing extra, and an effect that runs again for another reason than a new count
  // stops at the comparison.
  const shownFor = useRef(count);
  useEffect(() => {
    if (shownFor.current === count) return;
    shownFor.current = count;
    readAnew();
  }, [count, readAnew]);

  // The loader and the error show only while there is no data. If a later reading fails and the
  // data is still there, the list stays on screen.
  if (!data) {
    return (
      <div className={css.waiting}>
        {status === 'error' ? <ErrorRetryView onRetry={readAnew} /> : <LogoLoader />}
      </div>
    );
  }
  // The numbers are places in the order of the data, counted from 1, so the first user reads as 1
  // whatever their id.
  return (
    <ol className={css.players}>
      {data.users.map(({ userID, username }, place) => (
        <li
          key={userID}
          className={userID === ownId ? classes(surface.board, surface.yours, css.own) : undefined}
        >
          <b>{place + 1}.</b>
          <span>{markWords(username)}</span>
        </li>
      ))}
    </ol>
  );
}
