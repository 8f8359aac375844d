/*
 * Plays the closing animation of a finished contest and then has it marked as crowned. Until the
 * place is seen, the plain card stands there; then `Completion` mounts, waits, runs the timeline,
 * reports the end and sets `isTold`. That state starts a last timer, which marks the contest.
 * Leaving before it fires cancels the mark.
 */
import { useEffect, useRef, useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { GreenIconBadge } from '../../ui/boards/badges.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { useIsSeen } from '../../ui/lists/useIsSeen.ts';
import type { Timeline } from '../../ui/motion/timeline.ts';
import { useTimeline } from '../../ui/motion/useTimeline.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY, toRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { activeContestTileNotifierProvider } from '../data/activeContests.ts';
import { useIsHost } from '../data/useIsHost.ts';
import { CreatorEarningsSummary } from '../host/CreatorEarningsSummary.tsx';
import { isDisqualified, startKind } from '../rules/phases.ts';
import { amountWon } from '../rules/prizes.ts';
import { ActiveContestCard } from './ActiveContestCard.tsx';
import css from './CompletedContest.module.css';

/** The card grows and shrinks back; then the word is laid over it. */
const timeline: Timeline = {
  swell: [
    { from: 0, to: 1, start: 0, end: 400 },
    { from: 1, to: 0, start: 400, end: 800 },
  ],
  overlay: { from: 0, to: 1, start: 1400, end: 1600 },
};
/**
 * With the timeline's last step at 1600, the report comes about 1500 + 1600 = 3100 ms after
 * mounting, and the mark about 2000 ms later.
 */
const BEFORE_MS = 1500;
const AFTER_MS = 2000;

interface CompletedContestProps {
  readonly contest: Contest;
  readonly isWide: boolean;
}

/** Tells once how a contest has ended. It counts as told only when the player has seen the animation to its end. */
export function CompletedContest(props: CompletedContestProps) {
  // The ref belongs to the outer element, which stays when the card inside is exchanged, so what
  // is observed does not change with the result.
  const place = useRef<HTMLDivElement>(null);
  const isSeen = useIsSeen(place, 0.5, true);
  const isHost = useIsHost(props.contest);
  return (
    <div ref={place}>
      {isSeen ? <Completion {...props} /> : <ActiveContestCard {...props} />}
      {isHost && (
        <div className={css.earned}>
          <CreatorEarningsSummary contest={props.contest} />
        </div>
      )}
    </div>
  );
}

/**
 * `isTold` lives and dies with this component. If it unmounts too early, the next mount begins the
 * animation from the start.
 */
function Completion({ contest, isWide }: CompletedContestProps) {
  const container = useContainer();
  const say = useText();
  const [isTold, setIsTold] = useState(false);
  const won = amountWon(contest);
  const isOut = isDisqualified(contest);

  const report = () => {
    // A missing reward stays null in the event, so that it can be told from a reward of zero.
    const reward = contest.entry?.cashReward ?? null;
    trackEvent(container, 'userContestCompleted', {
      id: contest.id,
      mode: contest.mode,
      type: startKind(contest),
      rewardAmount: reward === null ? null : toRupees(reward),
    });
    // The timer is not started here but by the effect, whose cleanup can stop it on unmount.
    setIsTold(true);
  };
  useEffect(() => {
    if (!isTold) return;
    const timer = setTimeout(
      () => container.notifier(activeContestTileNotifierProvider).markContestCrowned(contest),
      AFTER_MS,
    );
    // A new contest object also gets here, and the full wait of `AFTER_MS` begins again.
    return () => clearTimeout(timer);
  }, [isTold, container, contest]);

  // The timeline runs for disqualified players as well. They see neither the swelling nor the
  // words, but their contest has to be reported and marked like the others.
  const view = useTimeline<HTMLDivElement>(timeline, { delayMs: BEFORE_MS, onFinished: report });
  return (
    <div ref={view} className={css.view}>
      <i className={classes(surface.cut, css.behind)} />
      <div className={isOut ? undefined : css.card}>
        <ActiveContestCard contest={contest} isWide={isWide} />
      </div>
      {!isOut && (
        <p className={classes(surface.cut, css.overlay, text.head)}>
          <GreenIconBadge />
          {say('contest.completed')}
          {won > NO_MONEY && <Money amount={won} size="mid" className={text.green} />}
        </p>
      )}
    </div>
  );
}
