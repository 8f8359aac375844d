/*
 * Shows a single random board of the capture puzzle on the game screen. It keeps the look of the
 * normal toy, exchanges its rules, and waits for the game's data before it mounts the field.
 */
import { useProvider } from '../../container/react.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import field from '../frame/field.module.css';
import frame from '../frame/GameRound.module.css';
import { gameProvider } from '../frame/roundPlay.ts';
import { ToyField } from '../frame/ToyField.tsx';
import { useGameScreen } from '../frame/useGameScreen.ts';
import type { PlayableToy } from '../PlayableToy.ts';
import BlitzVeroRodur from './BlitzVeroRodur.tsx';
import { blitzVeroRodur } from './blitzVeroRodur.ts';
import { randomBoards } from './boards.ts';

/**
 * The order matters: rules written before the spread would be overwritten by those of the normal
 * game.
 */
const SINGLE = {
  ...BlitzVeroRodur,
  // The scope is left out, so neither seed nor difficulty of the round below influences the choice
  // of board.
  rules: (container) => blitzVeroRodur(() => randomBoards(container), { isSingle: true }),
} satisfies PlayableToy;

/**
 * Kept outside the component, so that the field gets the same object at each drawing.
 */
const ROUND = { game: 'blitzVeroRodur', seed: 0, difficulty: 1 } as const;
const ignore = () => {};

/** One random board for staff, without time and points. */
export default function VeroRodurBoardPage() {
  useGameScreen();
  const { data } = useProvider(gameProvider({ game: ROUND.game }));
  return (
    <main className={frame.round}>
      <Drawing of={BlitzVeroRodur.room} className={field.room} />
      {data && (
        <ToyField
          toy={SINGLE}
          round={ROUND}
          dealtBefore={0}
          endsAtMs={Number.POSITIVE_INFINITY}
          onPoints={undefined}
          onDealt={ignore}
        />
      )}
    </main>
  );
}
