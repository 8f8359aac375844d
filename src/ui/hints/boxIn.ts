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
  const [x, y] = isTurned
    ? [inner.y - outer.y, outer.right - inner.right]
    : [inner.x - outer.x, inner.y - outer.y];
  const [width, height] = isTurned ? [inner.height, inner.width] : [inner.width, inner.height];
  // Layers reach to the screen's edges: their borders lie under the phone's bars, outside of the stage.
  return { x: x - frame.clientLeft, y: y - frame.clientTop, width, height };
}
