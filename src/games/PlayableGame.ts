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
  /** Right and wrong answers vibrate alike. */
  readonly hidesVerdictFromHand?: boolean;
}
