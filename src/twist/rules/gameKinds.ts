import { catalogue, type GameCategory, type TwistGame } from '../../games/catalogue.ts';

/** How many kinds of games a player can choose. */
export const MOST_KINDS = 4;

/** The choice after a tap on one of the kinds. Undefined when there is no room for another one. */
export function choiceAfterTap(
  choice: readonly GameCategory[],
  kind: GameCategory,
): readonly GameCategory[] | undefined {
  if (choice.includes(kind)) return choice.filter((one) => one !== kind);
  return choice.length < MOST_KINDS ? [...choice, kind] : undefined;
}

/** Sorts games by how many of the chosen kinds they belong to. Equal ones keep their order. */
export function gamesByChoice(
  games: readonly TwistGame[],
  choice: readonly GameCategory[],
): readonly TwistGame[] {
  const matches = (game: TwistGame) =>
    catalogue[game].categories.filter((kind) => choice.includes(kind)).length;
  return games.toSorted((a, b) => matches(b) - matches(a));
}

/** How many players have chosen each kind. */
export const countKinds = (
  choices: readonly (readonly GameCategory[])[],
): Partial<Readonly<Record<GameCategory, number>>> => {
  const counts: Partial<Record<GameCategory, number>> = {};
  for (const kind of choices.flat()) counts[kind] = (counts[kind] ?? 0) + 1;
  return counts;
};
