/**
 * What a click tells of itself; `detail` is 0 for one that a key or a screen reader made. `timeStamp` is the moment of the
 * finger: a busy phone answers the second of two quick taps much later than the first.
 */
type Click = Pick<MouseEvent, 'detail' | 'clientX' | 'clientY' | 'timeStamp'> & {
  readonly currentTarget: Element;
};

/** Nobody takes in what has just come up under the finger in less time. Android, too, tells a double tap by it. */
export const GLANCE_MS = 300;
/** How far apart two taps land that were meant for one place. */
const SAME_PLACE_PX = 30;

let last: { frame: Element | null; at: number; x: number; y: number } | undefined;

/**
 * The second of two quick taps may land on a page or a popup that the first one has opened or laid bare. It was
 * not meant for that, and might close it at once, or pay.
 */
export function isStrayTap({ currentTarget, detail, clientX: x, clientY: y, timeStamp: at }: Click): boolean {
  if (detail === 0) return false;
  const frame = currentTarget.closest('[data-frame]');
  const isStray =
    last !== undefined &&
    last.frame !== frame &&
    at - last.at < GLANCE_MS &&
    Math.hypot(x - last.x, y - last.y) < SAME_PLACE_PX;
  last = { frame: isStray && last ? last.frame : frame, at, x, y };
  return isStray;
}
