export interface Box {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** An element's box relative to a frame that fills the stage, also when the stage is drawn rotated. */
export function boxIn(frame: HTMLElement, element: Element): Box {
  const outer = frame.getBoundingClientRect();
  const inner = element.getBoundingClientRect();
  const isTurned = Math.abs(outer.width - frame.offsetWidth) > 1;
  if (!isTurned) {
    return { x: inner.x - outer.x, y: inner.y - outer.y, width: inner.width, height: inner.height };
  }
  return { x: inner.y - outer.y, y: outer.right - inner.right, width: inner.height, height: inner.width };
}
