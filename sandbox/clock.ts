import { DAY_MS } from '../src/value/moment.ts';
import { hourOf } from './day.ts';

/** The sandbox's own time. It runs like the machine's, and the control address moves it forward. */
export class Clock {
  #ahead = 0;
  readonly #moves: { readonly at: number; readonly milliseconds: number }[] = [];

  now(): number {
    return Date.now() + this.#ahead;
  }

  /** What it showed so many milliseconds ago. */
  ago(milliseconds: number): number {
    const then = Date.now() - milliseconds;
    const later = this.#moves.filter(({ at }) => at > then);
    return then + this.#ahead - later.reduce((sum, move) => sum + move.milliseconds, 0);
  }

  move(milliseconds: number): void {
    if (milliseconds < 0) throw new Error('The sandbox only moves forward; reset it to start again');
    this.#ahead += milliseconds;
    this.#moves.push({ at: Date.now(), milliseconds });
  }

  /** From the present on, or from the next time that it is this hour in India. */
  reset(hour?: number): void {
    this.#ahead = 0;
    this.#moves.length = 0;
    if (hour === undefined) return;
    const today = hourOf(Date.now(), hour) - Date.now();
    this.#ahead = today < 0 ? today + DAY_MS : today;
  }
}
