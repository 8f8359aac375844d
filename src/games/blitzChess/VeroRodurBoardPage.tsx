/*
 * Shows a single random chess board on the game screen. It reuses the blitz chess toy with other
 * rules, and puts it on the field once the game's data has arrived.
 */
import { useProvider } from '../../container/react.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import field from '../frame/field.module.css';
import frame from '../frame/GameRound.module.css';
import { gameProvider } from '../frame/roundPlay.ts';
import { ToyField } from '../frame/ToyField.tsx';
import { useGameScreen } from '../frame/useGameScreen.ts';
import type { PlayableToy } from '../PlayableToy.ts';
import BlitzChess from './BlitzChess.tsx';
import { blitzChess } from './blitzChess.ts';
import { randomBoards } from './boards.ts';

/**
 * The spread comes first, so that the rules below replace those of the normal game while its
 * drawings stay.
 */
const SINGLE = {
  ...BlitzChess,
  // Only the container is taken, so the seed and difficulty of the round do not reach
  // randomBoards.
  rules: (container) => blitzChess(() => randomBoards(container), { isSingle: true }),
} satisfies PlayableToy;

const ROUND = { game: 'blitzVeroRodur', seed: 0, difficulty: 1 } as const;
/**
 * The field is told of no points here, and what it reports as dealt is dropped.
 */
const ignore = () => {};

/** One random board for staff, without time and points. */
export default function VeroRodurBoardPage() {
  useGameScreen();
  const { data } = useProvider(gameProvider({ game: ROUND.game }));
  return (
    <main className={frame.round}>
      <Drawing of={BlitzChess.room} className={field.room} />
      {data && (
        <ToyField
          toy={SINGLE}
          round={ROUND}
          place={0}
          endsAtMs={Number.POSITIVE_INFINITY}
          onPoints={undefined}
          onDealt={ignore}
        />
      )}
    </main>
  );
}
