import { room } from '../colourClash/drawings.ts';
import { Answers } from '../frame/GameField.tsx';
import { GameOptionButton } from '../frame/GameOptionButton.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import { type CricketShotState, cricketShot } from './cricketShot.ts';

const CricketShot = () => (
  <Answers>
    <GameOptionButton touch="swing">SWING</GameOptionButton>
  </Answers>
);

export default {
  rules: cricketShot,
  room,
  Puzzle: CricketShot,
  isOneBoard: true,
} satisfies PlayableGame<CricketShotState, 'swing'>;
