import type { ReactNode } from 'react';
import type { Game } from './rules/game.ts';

/** All that a round needs of a game. It is fetched in one piece. */
export interface PlayableGame<Puzzle = unknown, Touch = unknown> {
  readonly rules: Game<Puzzle, Touch>;
  /** A drawing of the place in which it is played, as `room` makes it in art/. */
  readonly room: string;
  /**
   * Draws a puzzle on the game's field, 915 x 412 in the middle of the phone. It answers by `useTouch`. While one is
   * played, the next already stands behind it, painted and unseen, so that a touch only swaps the two.
   */
  Puzzle(props: { readonly puzzle: Puzzle }): ReactNode;
  /** What is seen goes on from puzzle to puzzle, so there is only one. */
  readonly isOneBoard?: boolean;
  /** The hand is not told whether an answer was right: each one gives it the pulse of a key. */
  readonly hidesVerdictFromHand?: boolean;
}
