/**
 * `detail` is 0 for a click by a key or a screen reader. `timeStamp` is when the finger tapped; a busy phone may handle
 * it much later.
 */
type Click = Pick<MouseEvent, 'detail' | 'clientX' | 'clientY' | 'timeStamp'> & {
  readonly currentTarget: Element;
};

/** Too short to react to something new on the screen. Also Android's limit for a double tap. */
export const DOUBLE_TAP_MS = 300;
/** Two taps that are closer count as taps on the same place. */
const SAME_PLACE_PX = 30;

let last: { frame: Element | null; at: number; x: number; y: number } | undefined;

/**
 * Whether this is the second of two quick taps, on a page or popup that appeared after the first. It was not meant for
 * that, and might close it at once, or pay.
 */
export function isStrayTap({ currentTarget, detail, clientX: x, clientY: y, timeStamp: at }: Click): boolean {
  if (detail === 0) return false;
  const frame = currentTarget.closest('[data-frame]');
  const isStray =
    last !== undefined &&
    last.frame !== frame &&
    at - last.at < DOUBLE_TAP_MS &&
    Math.hypot(x - last.x, y - last.y) < SAME_PLACE_PX;
  last = { frame: isStray && last ? last.frame : frame, at, x, y };
  return isStray;
}
