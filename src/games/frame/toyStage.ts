import { createListeners } from '../../value/listeners.ts';

/** Where the middle of a thing is, in lengths of the field. */
export interface Pose {
  readonly x: number;
  readonly y: number;
  /** In radians. */
  readonly turn?: number;
  readonly size?: number;
  /** By how much it is stretched along its own direction. */
  readonly stretch?: number;
  readonly opacity?: number;
  /** What its drawing takes as `currentColor`. */
  readonly colour?: string;
  /** Identifies the thing. When it changes, the new thing appears in its place and does not glide there. */
  readonly thing?: unknown;
}

export type PoseOf<State> = (state: State) => Pose | undefined;

interface Moved {
  readonly poseOf: PoseOf<unknown>;
  drawn: string;
}

/** Moves a toy's elements in each frame, without rendering its views. */
export class ToyStage {
  state: unknown;
  readonly changes = createListeners();
  #previous: unknown;
  #progress = 1;
  #unitPx = 1;
  readonly #all = new Map<HTMLElement, Moved>();

  constructor(state: unknown) {
    this.state = state;
    this.#previous = state;
  }

  /** `progress`: how far the time has come from the previous state to the latest, from 0 to 1. */
  show(previous: unknown, latest: unknown, progress: number): void {
    const hasChanged = latest !== this.state;
    this.#previous = previous;
    this.state = latest;
    this.#progress = progress;
    if (hasChanged) this.changes.notify();
    this.#drawAll();
  }

  resize(unitPx: number): void {
    this.#unitPx = unitPx;
    this.#drawAll();
  }

  add(element: HTMLElement, poseOf: PoseOf<unknown>): () => void {
    const moved = { poseOf, drawn: '' };
    this.#all.set(element, moved);
    this.#draw(element, moved);
    return () => this.#all.delete(element);
  }

  #drawAll(): void {
    for (const [element, moved] of this.#all) this.#draw(element, moved);
  }

  #draw({ style }: HTMLElement, moved: Moved): void {
    const to = moved.poseOf(this.state);
    const drawn = to ? this.#transform(moved.poseOf(this.#previous), to) : 'none';
    if (drawn !== moved.drawn) {
      moved.drawn = drawn;
      style.transform = drawn;
      style.visibility = to ? '' : 'hidden';
    }
    if (to?.opacity !== undefined) style.opacity = to.opacity.toFixed(2);
    if (to?.colour !== undefined) style.color = to.colour;
  }

  #transform(before: Pose | undefined, to: Pose): string {
    const from = before && before.thing === to.thing ? before : to;
    const mix = (a: number, b: number) => a + (b - a) * this.#progress;
    const x = mix(from.x, to.x) * this.#unitPx;
    const y = mix(from.y, to.y) * this.#unitPx;
    const turn = mix(from.turn ?? 0, (from.turn ?? 0) + shortWay((to.turn ?? 0) - (from.turn ?? 0)));
    const size = mix(from.size ?? 1, to.size ?? 1);
    const stretch = mix(from.stretch ?? 1, to.stretch ?? 1);
    const place = `translate(${x.toFixed(2)}px,${y.toFixed(2)}px)`;
    const turned = turn ? ` rotate(${turn.toFixed(4)}rad)` : '';
    return size * stretch === 1
      ? place + turned
      : `${place}${turned} scale(${(size * stretch).toFixed(3)},${size.toFixed(3)})`;
  }
}

const shortWay = (angle: number) => angle - 2 * Math.PI * Math.round(angle / (2 * Math.PI));
