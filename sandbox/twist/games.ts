import {
  catalogue,
  categoriesInPlay,
  type GameCategory,
  type TwistGame,
  twistGames,
} from '../../src/games/catalogue.ts';
import { createDice } from '../../src/games/rules/dice.ts';
import type { DocumentData } from '../../src/platform/documents.ts';
import { isInSandbox } from '../../src/twist/rules/gameSwitches.ts';
import { chance } from '../contests/chance.ts';

const diceOf = (text: string) => createDice(Math.floor(chance(text) * 2 ** 32));

/** The kinds of games that a bot likes. They never change. */
export const choiceOfBot = (userID: string): readonly GameCategory[] =>
  diceOf(`choice of ${userID}`).shuffled(categoriesInPlay).slice(0, 3);

/** Draws a different game for each round. The more players like a kind of game, the likelier it is. */
export function drawGames(
  showID: string,
  choices: readonly (readonly GameCategory[])[],
  rounds: number,
  switches?: DocumentData,
): TwistGame[] {
  const dice = diceOf(`games of ${showID}`);
  const votesFor = (game: TwistGame) =>
    choices.filter((own) => catalogue[game].categories.some((kind) => own.includes(kind))).length;
  const lots = twistGames
    .filter((game) => !isInSandbox(game, switches))
    .flatMap((game) => Array<TwistGame>(1 + votesFor(game)).fill(game));
  return Array.from({ length: rounds }).reduce<TwistGame[]>((drawn) => {
    const left = lots.filter((game) => !drawn.includes(game));
    return left.length > 0 ? [...drawn, dice.pick(left)] : drawn;
  }, []);
}
