import { catalogue, type TwistGame, twistGameByName } from '../../src/games/catalogue.ts';
import { createDice, type Dice } from '../../src/games/rules/dice.ts';
import { answered, NO_SCORE, type ScoreManagerState } from '../../src/games/rules/score.ts';
import { chance } from '../contests/chance.ts';

/** A bot's play in one round. Times are milliseconds since the round's play began. */
export interface BotPlay {
  readonly dice: Dice;
  readonly paceMs: number;
  /** How many of its answers are right. */
  readonly skill: number;
  readonly answerTimeMs: number;
  score: ScoreManagerState;
  nextAtMs: number;
}

/** The time between two answers, for games that allow no faster ones. */
const PACE_MS: Partial<Record<TwistGame, number>> = {
  cricketShot: 1400,
  recallColors: 1800,
  circleShot: 2000,
  threeCardMonte: 2000,
  blitzVeroRodur: 2000,
  quickCarrom: 3000,
  birdGame: 1000,
  catchTheGifts: 1000,
};

/** The same bot plays the same round in the same way. */
export function beginBotPlay(showID: string, round: number, userID: string, gameID: string): BotPlay {
  const game = twistGameByName(gameID) ?? 'colorClash';
  const { answerTimeMs } = catalogue[game];
  const dice = createDice(Math.floor(chance(`${showID} ${round} ${userID}`) * 2 ** 32));
  const paceMs = (PACE_MS[game] ?? answerTimeMs / 3) * (0.8 + dice.share());
  return {
    dice,
    paceMs,
    answerTimeMs,
    skill: 0.5 + dice.share() * 0.47,
    score: NO_SCORE,
    nextAtMs: 500 + dice.share() * 2000,
  };
}

/** Gives all answers up to this time, scored like a player's. Returns whether there were any. */
export function playOn(play: BotPlay, untilMs: number): boolean {
  const before = play.score;
  while (play.nextAtMs < untilMs) {
    play.score = answered(play.score, play.dice.share() < play.skill, play.nextAtMs, play.answerTimeMs);
    play.nextAtMs += play.paceMs * (0.6 + play.dice.share() * 0.8);
  }
  return play.score !== before;
}
