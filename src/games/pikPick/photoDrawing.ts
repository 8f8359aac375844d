import { amber, blue, disguises, paper, pink, things, violet } from './drawings.ts';
import type { Photographed, PikPickPuzzle } from './pikPick.ts';

interface Take {
  readonly light: string;
  /** The colour of the thing, lit and in the shade. */
  readonly tones: { readonly tone: string; readonly high: string; readonly low: string };
  readonly turn?: number;
  readonly isDisguised?: boolean;
}

const TAKES: readonly Take[] = [
  { light: blue, tones: { tone: '#ff565d', high: '#ff9a94', low: '#c22e48' } },
  { light: amber, tones: { tone: '#0d99ff', high: '#7ccbff', low: '#0a63b4' }, turn: -13 },
  { light: pink, tones: { tone: '#2fb866', high: '#a4f7bf', low: '#14713a' }, turn: 11 },
  { light: violet, tones: { tone: '#ff8a3d', high: '#ffc48f', low: '#cc5510' }, isDisguised: true },
];

/** A photograph differs from others of the same thing in colour, light and bearing. */
export function photoDrawing(image: PikPickPuzzle['image']): string {
  const end = image.lastIndexOf('_');
  const name = image.slice(0, end) as Photographed;
  const { light, tones, turn = 0, isDisguised } = TAKES[Number(image.slice(end + 1)) - 1]!;
  // The page's rules of what may be styled forbid an svg to bring its own variables.
  const thing = things[name].replaceAll(
    /var\(--(tone|high|low)\)/g,
    (_, tone: keyof Take['tones']) => tones[tone],
  );
  const disguise = isDisguised ? disguises[name] : '';
  return `<svg viewBox="0 0 112 122">${light}<g transform="rotate(${turn} 56 54)">${thing}</g>${disguise}${paper}</svg>`;
}
