import type { Texts } from '../../services/language/localization.ts';

/** Keep this order: the dice pick by number, and other versions of the app must pick the same. */
export const pairNames = [
  'avacado',
  'bento',
  'board',
  'book',
  'bread',
  'burger',
  'card',
  'cat',
  'clockv2',
  'flashlight',
  'football',
  'frame',
  'fries',
  'glasses',
  'lamp',
  'milk',
  'owl',
  'paint',
  'smiley',
  'spider',
  'window',
  'world',
] as const;

export const pairVariants = [1, 2, 3, 4] as const;

type PairName = (typeof pairNames)[number];
type PairVariant = (typeof pairVariants)[number];

/** One of the four pictures of a thing. */
export type PairKey = `${PairName}_${PairVariant}`;

export const partsOf = (key: PairKey): readonly [PairName, PairVariant] => {
  const [name, variant] = key.split('_') as [PairName, string];
  return [name, Number(variant) as PairVariant];
};

/** "owl in disguise" */
export function pairLabel(text: Texts, key: PairKey): string {
  const [name, variant] = partsOf(key);
  const thing = text(`games.pairs.${name}`);
  return variant === 1 ? thing : text(`games.looks.${variant}`, thing);
}
