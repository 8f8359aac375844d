/*
 * Lays out the short facts below a contest's card as a row of badges. There are three layouts: one
 * with the remaining time for a running contest the player is not in, a single row when no fee
 * button stands beside it, and two lines with a progress bar when one does. Each badge works out
 * its own figure and may draw nothing, so the layouts need not know which facts exist. Most badges
 * explain themselves in a tooltip.
 */
import type { ReactNode } from 'react';
import { holdsPhrase } from '../../api/serverPhrases.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { classes } from '../../ui/classes.ts';
import { TapTooltip } from '../../ui/hints/TapTooltip.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { CountdownText } from '../../ui/text/CountdownText.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { feeOf } from '../rules/cardFacts.ts';
import { contestLength } from '../rules/contestLength.ts';
import { contestView } from '../rules/contestView.ts';
import { isFilling, isWaitingForPlayers } from '../rules/phases.ts';
import { firstPrize, firstRanks } from '../rules/prizes.ts';
import { hasKickedOff } from '../rules/startText.ts';
import { ContestProgressBar } from './ContestProgressBar.tsx';
import { FigureText } from './FigureText.tsx';
import css from './InfoStrip.module.css';
import { MultiplierBox } from './MultiplierBox.tsx';

interface InfoStripProps {
  readonly contest: Contest;
  /** The fee button stands beside it, so there is room for two short lines. */
  readonly hasFee: boolean;
  /** Tells players who are in how many places there are, too. */
  readonly hasPlaces?: boolean;
}

/** The facts under a card: first prize, bonus, length and players. */
export function InfoStrip({ contest, hasFee, hasPlaces }: InfoStripProps) {
  const say = useText();
  const { isPractice } = contest;
  // For a practice contest this is `false`, which React draws as nothing, so the layouts can place
  // it without asking.
  const prizes = !isPractice && (
    <>
      <FirstPrizeBadge contest={contest} />
      <BonusPercentBadge contest={contest} />
    </>
  );
  const isRunning = contestView(contest).banner === 'live' && !contest.entry;
  // A running contest without a known end has nothing to count down to and falls through to the
  // layouts below, as does one the player has joined.
  const end = isRunning ? contest.endsAt : undefined;
  if (end) {
    // The fee is written out only where no button beside the strip already shows it.
    return (
      <div className={hasFee ? css.lines : css.strip}>
        <p className={css.facts}>{prizes}</p>
        {!hasFee && (
          <span className={css.fact}>
            <Picture name="things/ticket.svg" className={css.sign} />
            <FigureText contest={contest} figure={feeOf(contest)} />
          </span>
        )}
        <span className={css.fact}>
          <Picture name="things/sand.svg" className={css.sign} />
          {say('contest.remaining', <CountdownText target={end} />)}
        </span>
      </div>
    );
  }
  if (!hasFee) {
    return (
      <div className={css.strip}>
        {prizes}
        <DurationBadge contest={contest} />
        <PlayerCountBadge contest={contest} hasPlaces={hasPlaces} />
      </div>
    );
  }
  // `hasPlaces` is not passed on here; it matters only in the single row above.
  return (
    <div className={css.lines}>
      <div className={css.facts}>
        {prizes}
        <DurationBadge contest={contest} />
      </div>
      <div className={css.room}>
        <ContestProgressBar contest={contest} color={crowdColour(contest)} />
        <PlayerCountBadge contest={contest} />
      </div>
    </div>
  );
}

interface BadgeProps {
  /** What a figure means, for the screen reader. A badge of words needs none. */
  readonly label?: string;
  /**
   * Left out or `undefined`, it falls back to the label with its words marked.
   */
  readonly tip?: ReactNode;
  readonly sign?: PictureName | undefined;
  readonly children: ReactNode;
}

/**
 * The default for `tip` also applies when a caller passes `undefined`, which the player count
 * relies on. Without a label, the badge's own text has to speak for it, and `hasText` tells the
 * tooltip so.
 */
const Badge = ({ label, tip = label && markWords(label), sign, children }: BadgeProps) => (
  <TapTooltip {...(label ? { label } : { hasText: true })} content={tip} className={css.fact}>
    {sign && <Picture name={sign} className={css.sign} />}
    {children}
  </TapTooltip>
);

function FirstPrizeBadge({ contest }: { contest: Contest }) {
  const say = useText();
  const amount = firstPrize(contest);
  const ranks = firstRanks(contest);
  // In this mode several ranks share the same first prize, so their number replaces the crown.
  // With 5 ranks the box gets the text ":5:".
  if (contest.mode === 'multiplier') {
    return (
      <Badge label={say.plain('contest.ranksWin', ranks, formatAmount(amount))}>
        <MultiplierBox text={`:${ranks}:`} width={32} ratio={1.3} />
        <Money amount={amount} />
      </Badge>
    );
  }
  return (
    <Badge sign="things/crown.svg" label={say.plain('toolTips.firstPrize', formatAmount(amount))}>
      <Money amount={amount} />
    </Badge>
  );
}

/** How much of the fee the player can pay from their bonus. Hidden while they have none. */
function BonusPercentBadge({ contest }: { contest: Contest }) {
  const say = useText();
  // Rounded before the test, so the badge never reads "0%": 0.4 becomes 0 and is hidden, 0.5
  // becomes 1 and is shown.
  const percent = Math.round(contest.fee.bonusPercent);
  if (percent <= 0) return null;
  return (
    <Badge sign="things/bonus.svg" label={say.plain('toolTips.playersToWin', `${percent}%`)}>
      {percent}%
    </Badge>
  );
}

function DurationBadge({ contest }: { contest: Contest }) {
  const say = useText();
  const minutes = contestLength(contest);
  // Without a known length there is no badge, rather than one with an empty figure.
  if (minutes === undefined) return null;
  return (
    <Badge
      sign="things/sand.svg"
      label={say.plain('toolTips.duration', say.plain('contest.minutes', minutes))}
    >
      {say('contest.minutes', minutes)}
    </Badge>
  );
}

const CROWD = ['lavender', 'green', 'amber'] as const;
/**
 * Intervals 0, 1 and 2 give lavender, green and amber. Any other value finds no entry and gives
 * red.
 */
const crowdColour = ({ crowd }: Contest): string => `var(--${CROWD[crowd.currentInterval] ?? 'red'})`;

function PlayerCountBadge({ contest, hasPlaces }: Pick<InfoStripProps, 'contest' | 'hasPlaces'>) {
  const say = useText();
  const { joined, maxPlayers } = contest;
  const { body } = contestView(contest);
  // The test of `body` sits inside the callback because the hook itself must run at each render.
  // The result is a plain yes or no, which changes far less often than the time does.
  const isKickingOff = useServerTime((now) => body === 'joinable' && hasKickedOff(contest, now));
  const hasRoom = isFilling(contest) || isWaitingForPlayers(contest);
  // With room left, the tooltip tells the number of places. Otherwise `tip` is `undefined`, and
  // `Badge` explains the count with the label instead.
  const told = {
    label: say.plain('contest.playerCount', joined),
    tip: hasRoom ? say('toolTips.totalPlayers', maxPlayers) : undefined,
  };
  // The countdown comes before the other forms and replaces the player count. It gets no label,
  // since its words say what it means. The test of `startsAt` also assures the compiler that there
  // is a target.
  if (isKickingOff && contest.startsAt) {
    return (
      <Badge tip={told.tip}>
        <CountdownText target={contest.startsAt} over={null}>
          {(left) => say('contest.startsIn', <span>{left}</span>)}
        </CountdownText>
      </Badge>
    );
  }
  // The plain count is for contests that take nobody more, and for players already in a scheduled
  // one. With 40 joined and 100 places it reads "40", or "40 / 100" with `hasPlaces`.
  if (!hasRoom || (contest.isScheduled && contest.entry)) {
    return (
      <Badge {...told} sign="things/friends.svg">
        {joined}
        {hasPlaces && ` / ${maxPlayers}`}
      </Badge>
    );
  }
  // Whether it is full is read from the server's message, not worked out from `joined` and
  // `maxPlayers`. The text names only the places, as in "/ 100"; the number of players who joined
  // is left to the label.
  const isFull = holdsPhrase(contest.crowd.message, 'contestIsFull');
  return (
    <Badge {...told} sign={body === 'joinable' ? undefined : 'things/friends.svg'}>
      <span className={classes(css.crowd, text.small)}>
        <b style={{ color: crowdColour(contest) }}>{say(isFull ? 'full' : 'fillingUp')}</b> / {maxPlayers}
      </span>
    </Badge>
  );
}
