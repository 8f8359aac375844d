import type { FingerTouch } from '../rules/toy.ts';

const KINDS = { pointerdown: 'down', pointermove: 'move', pointerup: 'up', pointercancel: 'lost' } as const;

/**
 * Tells of each touch on a field in its lengths, also where the phone is drawn lying in an upright window. `origin` lies
 * where they are counted from, and is 100 wide. A key and a screen reader touch the middle of what has the focus.
 */
export function followHand(
  field: HTMLElement,
  origin: HTMLElement,
  listener: (touch: FingerTouch, steadyMs: number) => void,
): () => void {
  let place = placeOf(origin);
  const tell = (kind: FingerTouch['kind'], event: MouseEvent | KeyboardEvent, at: Point, finger: number) =>
    listener({ kind, ...place(at), finger }, event.timeStamp);

  const onPointer = (event: PointerEvent) => {
    const kind = KINDS[event.type as keyof typeof KINDS];
    if (kind === 'down') {
      if (event.button !== 0) return;
      place = placeOf(origin);
      field.setPointerCapture(event.pointerId);
    }
    if (!field.hasPointerCapture(event.pointerId)) return;
    // One event may hold several moves of a frame, and each counts in its own step. Pages without HTTPS get only the
    // last.
    const moves = (kind === 'move' && event.getCoalescedEvents?.()) || [];
    for (const each of moves.length > 0 ? moves : [event])
      tell(kind, each, { x: each.clientX, y: each.clientY }, event.pointerId);
  };
  const touchMiddle = (event: MouseEvent | KeyboardEvent) => {
    place = placeOf(origin);
    const box = (event.target as Element).getBoundingClientRect();
    const middle = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
    tell('down', event, middle, -1);
    tell('up', event, middle, -1);
  };
  const onClick = (event: MouseEvent) => event.detail === 0 && touchMiddle(event);
  const onKey = (event: KeyboardEvent) => {
    if (event.key !== ' ' && event.key !== 'Enter') return;
    // Prevents the click that would follow when the key is released.
    event.preventDefault();
    if (!event.repeat) touchMiddle(event);
  };

  const life = new AbortController();
  const { signal } = life;
  for (const type of Object.keys(KINDS) as (keyof typeof KINDS)[])
    field.addEventListener(type, onPointer, { signal });
  field.addEventListener('click', onClick, { signal });
  field.addEventListener('keydown', onKey, { signal });
  return () => life.abort();
}

interface Point {
  readonly x: number;
  readonly y: number;
}

function placeOf(origin: HTMLElement): (at: Point) => Point {
  const { x, y, width, height } = origin.getBoundingClientRect();
  const isTurned = height > width;
  const unitPx = Math.max(width, height) / 100;
  return (at) =>
    isTurned
      ? { x: (at.y - y) / unitPx, y: (x - at.x) / unitPx }
      : { x: (at.x - x) / unitPx, y: (at.y - y) / unitPx };
}
