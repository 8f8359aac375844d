import type { Game } from '../rules/game.ts';

/** Keep this order: the dice pick by number, and other versions of the app must pick the same. */
export const photographed = [
  'apple',
  'backpack',
  'blade',
  'car',
  'cash',
  'clock',
  'controller',
  'drill',
  'gun',
  'headphone',
  'helicopter',
  'helmet',
  'keys',
  'knife',
  'paintbrush',
  'pistol',
  'pizza',
  'safety_vest',
  'screwdriver',
  'ship',
  'skull',
  'tarvelin',
  'submarine',
  'sword',
  'tank',
  'tape',
  'tent',
  'tool',
  'toolbox',
  'trophy',
] as const;

export type Photographed = (typeof photographed)[number];

export interface PikPickPuzzle {
  readonly answer: Photographed;
  /** "skull_4": there are four photographs of each thing. */
  readonly image: `${Photographed}_${number}`;
  /** What the keys say. */
  readonly options: readonly Photographed[];
}

const KEYS = [2, 3, 3, 4];

/** The player names what is in a photograph. A touch is a name. */
export const pikPick: Game<PikPickPuzzle, Photographed> = {
  *deal(dice, difficulty) {
    for (;;) {
      const answer = dice.pick(photographed);
      const image = `${answer}_${dice.whole(4) + 1}` as const;
      const others = dice.shuffled(photographed.filter((name) => name !== answer));
      const options = dice.shuffled([...others.slice(0, KEYS[difficulty - 1]! - 1), answer]);
      yield { answer, image, options };
    }
  },
  judge: ({ answer }, name) => (name === answer ? 'right' : 'wrong'),
  keysOf: ({ options }) => options,
};
