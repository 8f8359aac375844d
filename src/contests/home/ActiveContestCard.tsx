/*
 * Draws one of the player's own contests as a card that opens the contest's page. The exported
 * component fetches the newest state and hands it to `Tile` after a paint; `Tile` derives the
 * phase, which selects the body, the figure and the look of the board. Two layers of `memo` keep
 * cards from being redrawn when their contest is the same.
 */
import { memo } from 'react';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TapCard } from '../../ui/controls/TapCard.tsx';
import { useAfterPaint } from '../../ui/motion/useAfterPaint.ts';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { formatCompactAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { equals } from '../../value/value.ts';
import { StateTag } from '../card/ContestStatusBanner.tsx';
import type { Contest } from '../contest.ts';
import { useNewest } from '../data/useNewest.ts';
import { useOpenContest } from '../data/useOpenContest.ts';
import { cardFacts } from '../rules/cardFacts.ts';
import { contestName } from '../rules/contestName.ts';
import { type ContestPhase, contestView } from '../rules/contestView.ts';
import { mapArt, mapName, mapOf } from '../rules/maps.ts';
import { startKind } from '../rules/phases.ts';
import { hasWon, prizePool } from '../rules/prizes.ts';
import css from './ActiveContestCard.module.css';
import { activeContestBodies } from './activeContestBodies.tsx';

/**
 * A new property that changes what is drawn must also be compared in `isUnchanged`, or the card
 * will not follow it.
 */
interface ActiveContestCardProps {
  readonly contest: Contest;
  /** Alone in its row: there is room for the player. */
  readonly isWide?: boolean;
  /** Runs before the contest's page opens. */
  readonly onLeave?: () => void;
}

/**
 * The record type demands a figure for each phase. Only wide cards show one, and a finished
 * contest without a win takes the sad figure instead of the one for `done`.
 */
const FIGURES: Readonly<Record<ContestPhase, PictureName>> = {
  waiting: 'people/wave.svg',
  live: 'people/run.svg',
  review: 'people/phone.svg',
  done: 'people/cheer.svg',
  cancelled: 'people/shrug.svg',
  paused: 'people/stand.svg',
  disqualified: 'people/sad.svg',
};

/** The fee is paid, and the player waits for a place. */
const Joining = () => (
  <p className={css.line}>
    <Picture name="things/sand.svg" className={css.sign} />
    {useText()('joinDrawer.joining')}
  </p>
);

/**
 * `onLeave` is left out on purpose, since a parent may create it anew at each render. The card can
 * thus hold an older `onLeave`, so that function may depend only on things that stay valid while
 * the contest is equal.
 */
const isUnchanged = (before: ActiveContestCardProps, after: ActiveContestCardProps) =>
  before.isWide === after.isWide && equals(before.contest, after.contest);

/** One of the player's own contests on home. While the contest's page is open over it, the page is drawn first. */
export const ActiveContestCard = memo(
  ({ contest, ...props }: ActiveContestCardProps) => (
    <Tile {...props} contest={useAfterPaint(useNewest(contest))} />
  ),
  isUnchanged,
);

/**
 * This `memo` compares the properties one by one by identity. It spares a redraw when the outer
 * component renders but `useAfterPaint` still returns the same contest.
 */
const Tile = memo(({ contest, isWide, onLeave }: ActiveContestCardProps) => {
  // `phase` chooses how the card looks, while `banner` only decides about the tag in the head.
  const { phase, banner } = contestView(contest);
  const say = useText();
  // All others are there because the player is in.
  const isAwaited = !contest.entry;
  const open = useOpenContest(contest, !isAwaited);
  const map = mapOf(contest);
  // The capital letter matters: JSX would take a lower-case name for an HTML element.
  const Body = activeContestBodies[phase];
  // Stays false until the contest is done, so a player without a win so far keeps the figure of
  // the current phase.
  const hasLost = phase === 'done' && !hasWon(contest);
  // The head leaves out the tag for cancelled and disqualified contests. It names the prize pool
  // only if the player has an entry and the contest is not for practice.
  return (
    <TapCard
      className={css.card}
      label={contestName(contest, 'openOwn', say.plain)}
      button="activeContestTileTapped"
      properties={{
        id: contest.id,
        mode: contest.mode,
        type: startKind(contest),
        state: contest.state,
        format: contest.format,
      }}
      onTap={() => {
        // Has to come before `open`, because callers rely on it to run while the card is still in
        // front.
        onLeave?.();
        open();
      }}
    >
      <Board kind={phase === 'live' ? 'live' : undefined} className={classes(isWide && css.wide)}>
        {isWide && (
          <div className={classes(surface.inset, surface.toFoot, css.place)}>
            <Picture name={mapArt(map).side} className={css.scene} />
            <i className={css.board} />
          </div>
        )}
        <div className={css.content}>
          <p className={css.head}>
            {banner && banner !== 'cancelled' && banner !== 'disqualified' && <StateTag contest={contest} />}
            <span>
              <Picture name={mapArt(map).icon} className={css.icon} />
              {mapName(map)}
              {!isAwaited && !contest.isPractice && (
                <>
                  {' - '}
                  <Money amount={prizePool(contest)} format={formatCompactAmount} />
                </>
              )}
            </span>
          </p>
          {isAwaited ? <Joining /> : <Body contest={contest} facts={cardFacts(contest, 'tile')} />}
        </div>
        {isWide && <Picture name={hasLost ? 'people/sad.svg' : FIGURES[phase]} className={css.figure} />}
      </Board>
    </TapCard>
  );
});
