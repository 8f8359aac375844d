import { calm, card, changedThings, disguised, things, winking } from './drawings.ts';
import { type PairKey, partsOf } from './pairs.ts';

const FACES = { 1: calm, 2: winking, 3: disguised, 4: calm } as const;

/** Its card, the thing and a face, laid over each other. */
export function pairDrawing(key: PairKey): string {
  const [name, variant] = partsOf(key);
  const thing = (variant === 4 ? changedThings : things)[name];
  return `<svg viewBox="0 0 118 118">${card}${thing}${FACES[variant][name]}</svg>`;
}
