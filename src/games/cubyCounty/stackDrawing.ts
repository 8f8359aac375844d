import { type Cube, cubesOf, type StackKey } from './stacks.ts';

const EDGE = 30;
/** Half a cube's width, as part of its edge. */
const HALF = 0.87;
const WIDTH = 216;
const HEIGHT = 186;

// Ink all around, three clear tones, and the light on its edge.
const CUBE =
  '<path fill="#e0519f" stroke="#0a1018" stroke-linejoin="round" stroke-width="4" d="M0-30l26 15v30L0 30l-26-15v-30z"/>' +
  '<path fill="#ffc3e6" d="M0-28l24.5 13.7L0 0l-24.5-14.3z"/>' +
  '<path fill="#a32e78" d="M0 0l24.5-14.3v28.6L0 28z"/>' +
  '<path fill="none" stroke="#0a1018" stroke-linecap="round" stroke-linejoin="round" stroke-width="2.2" d="M0 0v28m-25-42.6L0 0l25-14.6"/>' +
  '<path stroke="#ff9bd0" stroke-linecap="round" stroke-width="3" d="M-20-9.2V8"/>';

const placeOf = ([column, row, level]: Cube) => ({
  x: (column - row) * HALF * EDGE,
  y: ((column + row) / 2 - level) * EDGE,
});

/** It stands in the middle, on the ground. */
export function stackDrawing(key: StackKey): string {
  const places = cubesOf(key).map(placeOf);
  const across = places.map(({ x }) => x);
  const middle = (Math.min(...across) + Math.max(...across)) / 2;
  const ground = Math.max(...places.map(({ y }) => y)) + EDGE + 2;
  const cubes = places.map(({ x, y }) => `<g transform="translate(${x} ${y})">${CUBE}</g>`).join('');
  return `<svg viewBox="${middle - WIDTH / 2} ${ground - HEIGHT} ${WIDTH} ${HEIGHT}">${cubes}</svg>`;
}
