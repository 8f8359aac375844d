/*
 * Draws the table of one round: titles on top, and below them the rows, which `GlidingRows` places
 * and moves. `RoundTable` gathers what a row can't know by itself, such as the players' likes and
 * the uploads still under way, and hands it to `RoundCells` as plain values. The last paid place
 * sets both the strip between the rows and the style of those below it. The title of the lucky
 * column keeps its own state for the hint that it opens.
 */
import { memo, useState } from 'react';
import { useProvider } from '../../container/react.ts';
import { catalogue, type TwistGame } from '../../games/catalogue.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { CoachMark } from '../../ui/hints/CoachMark.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import { equals } from '../../value/value.ts';
import { likesProvider } from '../data/likes.ts';
import { pointsNotifierProvider } from '../data/points.ts';
import type { ResultRow, RoundResult } from '../rules/results.ts';
import { WaitingSign } from '../WaitingSign.tsx';
import { GlidingRows } from './GlidingRows.tsx';
import { NameCell } from './NameCell.tsx';
import css from './tables.module.css';
import { useLostNote } from './useLostNote.ts';

interface RoundTableProps {
  /** Of the tournament. */
  readonly id: string;
  /**
   * Picks this round's uploads out of those of the whole tournament, and goes to `useLostNote` as
   * well.
   */
  readonly round: number;
  readonly result: RoundResult;
  /** Undefined for one that this version does not know. */
  readonly game: TwistGame | undefined;
  /**
   * Marks the player's own row, the only one that can show a waiting sign or a note.
   */
  readonly ownId: string;
  /** The results should be there by now. */
  readonly isAwaited: boolean;
}

/** Who has how many points in a round, and what that wins. */
export function RoundTable({ id, round, result, game, ownId, isAwaited }: RoundTableProps) {
  const say = useText();
  // Without a `lastPaid` there is no strip, and no row counts as out. With a last paid place of
  // 25, the strip lies under row 25, and rows from 26 on get the `out` style.
  const { rows, lastPaid } = result;
  const { data: likes } = useProvider(likesProvider({ id }));
  // Undefined, drawn as "-", until the likes are there or if the game is unknown. After that one
  // shared category is enough for a yes, and a player with no entry among the likes gets a no.
  const luckOf = (userId: string): TextKey | undefined => {
    if (!likes || !game) return undefined;
    const isLiked = catalogue[game].categories.some((kind) => likes.get(userId)?.includes(kind));
    return isLiked ? 'kit.yes' : 'kit.no';
  };
  const lost = useLostNote(id, round, rows, ownId);
  // True while at least one upload of this round is still in `sent`.
  const arePointsWaiting = useProvider(pointsNotifierProvider({ id }), ({ sent }) =>
    sent.some((upload) => upload.round === round),
  );
  // Points come first: if they are still under way and the results are due as well, the sign tells
  // of the points.
  const waits = arePointsWaiting ? 'points' : isAwaited ? 'results' : undefined;
  return (
    <Board aria-label={say.plain('leaderboard')} className={css.table}>
      <RoundTitles />
      <GlidingRows
        rows={rows}
        ownId={ownId}
        classOf={({ place }) => classes(css.cells, css.round, lastPaid && place > lastPaid.place && css.out)}
        strip={
          lastPaid && {
            under: lastPaid.place,
            view: (
              <p className={css.top}>
                <Glyph name="down" />
                {lastPaid.isQuarter ? say('twist.topShare', 25) : say('twist.top', lastPaid.place)}
                <Glyph name="down" />
              </p>
            ),
          }
        }
        // Until then the board may have counted them, and the phone has not heard of it.
        ownNote={!isAwaited && lost}
      >
        {(row) => {
          // Other players' rows get no `waits`, so a change of it leaves their props as they were,
          // and the memo can skip them.
          const isOwn = row.userId === ownId;
          return (
            <RoundCells row={row} isOwn={isOwn} luck={luckOf(row.userId)} waits={isOwn ? waits : undefined} />
          );
        }}
      </GlidingRows>
    </Board>
  );
}

/**
 * Takes no props, so a new result in `RoundTable` doesn't render the titles again.
 */
const RoundTitles = memo(() => {
  const say = useText();
  return (
    <div className={classes(surface.inset, css.head, css.round)}>
      <span>#</span>
      <span>{say('twist.nameWord')}</span>
      <span className={css.points}>{say('twist.scoreWord')}</span>
      <LuckyGameLabel />
      <span>{say('twist.won')}</span>
    </div>
  );
});

/**
 * All that a row shows from outside comes in here, apart from texts and names, which are read by
 * hooks. The memo compares these props with `equals`, so a value that is changed in place could go
 * unseen.
 */
interface RoundCellsProps {
  readonly row: ResultRow;
  readonly isOwn: boolean;
  /** Whether the player had asked for such a game. Undefined while it is not known. */
  readonly luck: TextKey | undefined;
  /** What of the player's has not come through the network yet. */
  readonly waits: 'points' | 'results' | undefined;
}

/** Memoised: only a few of a hundred rows change with each update. */
const RoundCells = memo(({ row, isOwn, luck, waits }: RoundCellsProps) => {
  // Only null leaves out the tie time: 12340 shows as (12.34s), and 0 still shows as (0.00s).
  // `isPaid` changes just the style of a prize, while a prize of nothing is a "-".
  const { userId, place, points, tiedAfterMs, prize, isPaid } = row;
  const say = useText();
  return (
    <>
      <span className={css.place}>{place}.</span>
      <NameCell userId={userId} isOwn={isOwn} />
      <b className={css.points}>
        {waits && <WaitingSign what={waits} className={css.waiting} />}
        {points}
        {tiedAfterMs !== null && <small>({(tiedAfterMs / 1000).toFixed(2)}s)</small>}
      </b>
      <span>{luck ? say(luck) : '-'}</span>
      <span>
        {prize > NO_MONEY ? <Money amount={prize} className={isPaid ? css.paid : css.promised} /> : '-'}
      </span>
    </>
  );
}, equals);

/** Whether the round's game is one of those that a player had asked for. */
function LuckyGameLabel() {
  const say = useText();
  // Kept here and not in `RoundTable`, so that opening the hint doesn't render the rows. A tap on
  // the label turns it on or off, and dismissing the hint turns it off.
  const [isExplained, setIsExplained] = useState(false);
  return (
    <CoachMark
      enabled={isExplained}
      goesWhenCovered
      side="below"
      fill="var(--lift)"
      line="var(--blue)"
      content={say('twist.luckyHint')}
      onDismiss={() => setIsExplained(false)}
    >
      <span>
        <TrackedTapArea
          hasText
          button="showLuckyGameHitHint"
          className={css.lucky}
          onTap={() => setIsExplained(!isExplained)}
        >
          {say('twist.luckyGame')}
          <Glyph name="question" />
        </TrackedTapArea>
      </span>
    </CoachMark>
  );
}
