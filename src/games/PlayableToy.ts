import type { ReactNode } from 'react';
import type { Container } from '../container/container.ts';
import type { HapticKind } from '../platform/haptics.ts';
import type { SoundEvent } from '../services/sound/soundFiles.ts';
import type { PlayableGame } from './PlayableGame.ts';
import type { GameRoundScope } from './rules/roundScope.ts';
import type { Toy, ToyVerdict } from './rules/toy.ts';

/** All that a round needs of a toy. It is fetched in one piece. */
export interface PlayableToy<Dealt = unknown, State = unknown> {
  /** Called for each round, and during the reveal too, so that what it asks the server for is there in time. */
  rules(container: Container, scope: Pick<GameRoundScope, 'seed' | 'difficulty'>): Toy<Dealt, State>;
  /** A drawing of the place in which it is played, as `room` makes it in art/. */
  readonly room: string;
  /** Draws it by `Moving` and `useToy`. It takes no touches: all of them go to the rules. */
  Toy(): ReactNode;
  /** Lengths are counted from the corner of a board, 300 square, and not from the middle of the field's upper edge. */
  readonly isOnBoard?: boolean;
  /** It is played by turning the phone. */
  readonly feelsTurns?: boolean;
  /** So many lengths have to fit beside each other. On shorter phones all is smaller, in the middle of their height. */
  readonly needsWidth?: number;
  /** What is heard and felt of a verdict, beside the sound of the streak. */
  readonly feedback?: { readonly [V in ToyVerdict]?: ToyFeedback };
}

export const isToy = (game: PlayableGame | PlayableToy): game is PlayableToy => 'Toy' in game;

interface ToyFeedback {
  readonly sound?: SoundEvent;
  /** In place of the verdict's own. */
  readonly pulse?: HapticKind;
}
