/*
 * Builds one example for each pair of game and difficulty, and each mounts a playable round with
 * seed 1 and a clock of sixty seconds.
 */
import { useState } from 'react';
import type { Examples } from '../../ui/examples.ts';
import { type TwistGame, twistGames } from '../catalogue.ts';
import { GameRound } from './GameRound.tsx';

const LENGTH_MS = 60_000;

function Round({ game, difficulty }: { readonly game: TwistGame; readonly difficulty: number }) {
  // Kept in state, since an end computed in each render would move further away every time.
  const [time] = useState(() => ({ endsAtMs: performance.now() + LENGTH_MS, lengthMs: LENGTH_MS }));
  return (
    <div style={{ position: 'absolute', inset: 0 }}>
      <GameRound game={game} time={time} scope={{ level: 1, seed: 1, difficulty }} lastRewardedScore={20} />
    </div>
  );
}

/** A minute of each game, on each level. */
export default Object.fromEntries(
  twistGames.flatMap((game) =>
    [1, 2, 3, 4].map((difficulty) => [
      `${game} ${difficulty}`,
      () => <Round game={game} difficulty={difficulty} />,
    ]),
  ),
) satisfies Examples;
