import { type TwistGame, twistGameByName } from '../../src/games/catalogue.ts';

/** A script that knows all answers needs at least half as long again from one right answer to the next. */
const SHORTEST_ANSWER_MS: Partial<Record<TwistGame, number>> = {
  numberFinder: 60,
  birdGame: 60,
  blitzVeroRodur: 60,
  circleShot: 100,
  quickCarrom: 250,
  recallColors: 340,
  catchTheGifts: 350,
  threeCardMonte: 400,
  cricketShot: 650,
};
const USUAL_ANSWER_MS = 140;
const POINTS_IN_A_RUN = 10;

/** More points than anybody can make in this time. */
export function mostPoints(gameID: string | undefined, playedMs: number): number {
  const game = twistGameByName(gameID ?? '');
  const answerMs = (game && SHORTEST_ANSWER_MS[game]) ?? USUAL_ANSWER_MS;
  return POINTS_IN_A_RUN * (1 + Math.floor(playedMs / answerMs));
}
