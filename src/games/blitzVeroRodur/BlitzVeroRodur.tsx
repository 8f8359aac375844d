/*
 * Draws the chess puzzle from the state of its rules: a grid of cells with the black pieces, the
 * white piece on a layer of its own, and the keys beside the board. The components pick what they
 * need from the state through useToy, while the white piece's position is worked out from the
 * whole state, so that it can slide and shake between moves. The buttons have no handlers, since
 * touches reach the rules as positions on the field. The export joins this drawing with the rules
 * and their supply of boards.
 */
import { type CSSProperties, useEffect, useRef } from 'react';
import { useContainer } from '../../container/react.ts';
import { hapticsServiceProvider } from '../../services/sound/haptics.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Moving, ToyTray, useToy } from '../frame/ToyField.tsx';
import type { Pose } from '../frame/toyStage.ts';
import type { PlayableToy } from '../PlayableToy.ts';
import css from './BlitzVeroRodur.module.css';
import {
  type BlitzVeroRodurState,
  blitzVeroRodur,
  DEAF_FOR_STEPS,
  mayLeave,
  middleOf,
  whiteCell,
} from './blitzVeroRodur.ts';
import { boardsOf, prepareBoards } from './boards.ts';
import { type Cell, cellsOf, isPiece, isSameCell, type PieceType, pieceAt } from './chessBoard.ts';
import {
  aim,
  calm,
  board as emptyBoard,
  glad,
  pigeon,
  proud,
  rocks,
  room,
  sad,
  scared,
  spot,
} from './drawings.ts';
import type { VeroRodurGameSession } from './session.ts';

type Man = Exclude<PieceType, 'empty' | 'obstacle'>;

interface SessionProps {
  readonly session: VeroRodurGameSession;
  /** Where the white piece stands. */
  readonly white: Cell | undefined;
  /**
   * No move is left although the board is not cleared. It changes the faces of both colours.
   */
  readonly isStuck: boolean;
}

/** The black pieces keep an eye on the white one, which is drawn apart from them. */
function Cells({ session, white, isStuck }: SessionProps) {
  const say = useText();
  return cellsOf(session.board).map((cell) => {
    const { row, column } = cell;
    const { type, color } = pieceAt(session.board, cell)!;
    // An open cell gets a mark, and a black piece standing on it looks scared, because it can be
    // taken next.
    const isOpen = session.possibleMoves.some((open) => isSameCell(open, cell));
    // Rows and columns count from 0 in the board, but from 1 when read aloud.
    const place = say.plain('games.cell', row + 1, column + 1);
    const piece = type !== 'empty' && say.plain(`games.pieces.${type}`);
    // An obstacle is named without a colour. For an empty cell this is false, and the label is the
    // place alone.
    const name = type === 'obstacle' ? piece : piece && say.plain(`games.${color}`, piece);
    return (
      <button
        key={`${row} ${column}`}
        type="button"
        className={classes(css.cell, (row + column) % 2 === 0 && css.light)}
        aria-label={name ? `${place}: ${name}` : place}
      >
        {white && isSameCell(white, cell) && <i className={css.under} />}
        {isOpen && <Drawing of={type === 'empty' ? spot : aim} className={css.on} />}
        {type === 'obstacle' && (
          <Drawing of={rocks[((row + column * 2) % 3) as 0 | 1 | 2]} className={css.on} />
        )}
        {type !== 'empty' && type !== 'obstacle' && color === 'black' && (
          <span className={css.on} style={lookFrom(cell, white)}>
            <Drawing of={(isStuck ? glad : isOpen ? scared : calm)[type]} />
          </span>
        )}
      </button>
    );
  });
}

/**
 * A direction of length 1 for the style sheet. From row 0, column 0 to row 3, column 4 it is 4 / 5
 * = 0.8 to the right and 3 / 5 = 0.6 down. Without a white piece the target is the cell itself.
 */
function lookFrom(cell: Cell, to: Cell = cell) {
  const [right, down] = [to.column - cell.column, to.row - cell.row];
  // The 1 avoids dividing 0 by 0 when both cells are the same; the piece then looks straight
  // ahead.
  const far = Math.hypot(right, down) || 1;
  return { '--right': right / far, '--down': down / far } as CSSProperties;
}

const SLIDES_FOR_STEPS = 7;
const SHAKES = 3;
const SHAKES_BY = 18;

/** It shakes its head while the board is deaf. */
function shakeOf({ step, deafUntil }: BlitzVeroRodurState): number {
  // Falls from 1 at the touch to 0 when the board hears again, and stays 0 afterwards.
  const left = Math.max(0, deafUntil - step) / DEAF_FOR_STEPS;
  // The sine is 0 at both ends, so the piece starts and stops without a jump, and the swings
  // shrink with the time left. With 11/12 left it stands 18 * 11/12 = 16.5 to the left.
  return SHAKES_BY * left * Math.sin(2 * Math.PI * SHAKES * left);
}

function whitePose(state: BlitzVeroRodurState): Pose | undefined {
  const { currentGameSession: session, lastMove, step, finished } = state;
  const cell = whiteCell(state);
  if (!session || !cell) return undefined;
  const middle = middleOf(session.board, cell);
  const to = { x: middle.x + shakeOf(state), y: middle.y };
  // Before the first move there is nothing to slide from.
  if (!lastMove) return { ...to, thing: finished };
  const from = middleOf(session.board, lastMove.from);
  // The share of the way still to go, squared so that the piece starts fast and slows down: 1 at
  // the move, about 0.18 after 4 steps, 0 from step 7 on. Without the lower limit the square would
  // grow again and carry the piece back.
  const left = Math.max(0, 1 - (step - lastMove.at) / SLIDES_FOR_STEPS) ** 2;
  return { x: to.x + (from.x - to.x) * left, y: to.y + (from.y - to.y) * left, thing: finished };
}

/** It has its new shape from the capture on. */
function WhitePiece({ session, white, isStuck }: SessionProps) {
  const piece = white && pieceAt(session.board, white);
  return (
    <Moving pose={whitePose}>
      <div className={css.white}>
        {isPiece(piece) && <Drawing of={(isStuck ? sad : proud)[piece.type as Man]} />}
      </div>
    </Moving>
  );
}

/** For a move that takes nothing new, and for a key. The frame knows only of points. */
function usePulse(session: VeroRodurGameSession | undefined): void {
  const container = useContainer();
  const paid = useToy((state: BlitzVeroRodurState) => state.paidCaptures);
  // A ref, because remembering the last values must not cause another drawing.
  const before = useRef({ session, paid });
  useEffect(() => {
    // The old values have to be read before the next line overwrites them.
    const { session: last, paid: lastPaid } = before.current;
    before.current = { session, paid };
    // The board after a cleared one comes by itself.
    const isTouched = last && last !== session && last.state !== 'gameEnded';
    // A retry or a new board by key also changes the session without raising the paid captures, so
    // it is felt like a plain move. The first board is not, as there was no session before it.
    if (isTouched && paid <= lastPaid) container.read(hapticsServiceProvider).play('light');
  }, [container, session, paid]);
}

function BlitzVeroRodur() {
  const say = useText();
  const session = useToy((state: BlitzVeroRodurState) => state.currentGameSession);
  const white = useToy(whiteCell);
  const mayGo = useToy(mayLeave);
  // A cleared board has no moves either, but counts as won and not as stuck. Without a session the
  // comparison with 0 is false.
  const isStuck = session?.possibleMoves.length === 0 && session.state !== 'gameEnded';
  usePulse(session);
  return (
    <>
      <ToyTray of={emptyBoard} />
      {session ? (
        <>
          <div className={css.board} style={{ '--side': session.board.size } as CSSProperties}>
            <Cells session={session} white={white} isStuck={isStuck} />
          </div>
          <div style={{ '--side': session.board.size } as CSSProperties}>
            <WhitePiece session={session} white={white} isStuck={isStuck} />
          </div>
        </>
      ) : (
        <p className={css.coming}>{say('round.boardsComing')}</p>
      )}
      <div className={css.beside}>
        {session && mayGo && <Keys retries={session.retriesRemaining} />}
        <Drawing of={pigeon} className={classes(css.pigeon, mayGo && css.struts)} />
      </div>
    </>
  );
}

/**
 * At 0 retries the second key is greyed out and disabled, while the first stays as it is.
 */
function Keys({ retries }: { readonly retries: number }) {
  const say = useText();
  return (
    <section className={classes(surface.board, css.keys)}>
      <button type="button" className={classes(surface.key, css.next)}>
        <span className={surface.face}>{say('games.next')}</span>
      </button>
      <button
        type="button"
        className={classes(surface.key, retries > 0 ? surface.plain : surface.off, css.retry)}
        disabled={retries === 0}
      >
        <span className={surface.face}>
          {say('games.retry')} <Tag>{retries}</Tag>
        </span>
      </button>
    </section>
  );
}

export default {
  rules(container, scope) {
    prepareBoards(container, scope);
    // Handed over as a function, so the boards are first read when the rules call it, after the
    // preparation above.
    return blitzVeroRodur(() => boardsOf(container, scope));
  },
  room,
  Toy: BlitzVeroRodur,
  isOnBoard: true,
} satisfies PlayableToy<string | undefined, BlitzVeroRodurState>;
