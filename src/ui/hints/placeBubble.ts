/*
 * Works out where a bubble stands and where its arrow points, from sizes alone and without
 * touching the page. The side is chosen first; then the bubble is centred on the target along that
 * side and shifted inward if needed.
 */
import type { Box } from './boxIn.ts';

export type Side = 'above' | 'below' | 'left' | 'right';

type Size = Pick<Box, 'width' | 'height'>;

interface BubblePlace {
  readonly side: Side;
  readonly x: number;
  readonly y: number;
  /** How far along the bubble's edge its arrow stands. */
  readonly arrow: number;
}

const OPPOSITE = { above: 'below', below: 'above', left: 'right', right: 'left' } as const;

/** Places a bubble on the wanted side of its target, or on the opposite one, and shifts it to stay inside the stage. */
export function placeBubble(target: Box, bubble: Size, stage: Size, wanted: Side, gap: number): BubblePlace {
  const roomAt = {
    above: target.y - bubble.height,
    below: stage.height - target.y - target.height - bubble.height,
    left: target.x - bubble.width,
    right: stage.width - target.x - target.width - bubble.width,
  };
  const other = OPPOSITE[wanted];
  // With a gap of 10, a target at y 40 and a bubble 50 high, the room above is -10. It flips only
  // if below has more, so a tie keeps the wanted side.
  const side = roomAt[wanted] < gap && roomAt[other] > roomAt[wanted] ? other : wanted;

  // The outer `max` wins: a bubble too big for the stage starts at the gap and runs over the far
  // end.
  const within = (start: number, size: number, whole: number) =>
    Math.max(gap, Math.min(start, whole - size - gap));
  const middle = { x: target.x + target.width / 2, y: target.y + target.height / 2 };
  const x = within(middle.x - bubble.width / 2, bubble.width, stage.width);
  const y = within(middle.y - bubble.height / 2, bubble.height, stage.height);
  switch (side) {
    case 'above':
      return { side, x, y: target.y - bubble.height - gap, arrow: middle.x - x };
    case 'below':
      return { side, x, y: target.y + target.height + gap, arrow: middle.x - x };
    case 'left':
      return { side, x: target.x - bubble.width - gap, y, arrow: middle.y - y };
    case 'right':
      return { side, x: target.x + target.width + gap, y, arrow: middle.y - y };
  }
}
