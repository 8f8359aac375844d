/** The sandbox's own time. It runs like the machine's, and the control address moves it forward. */
export class Clock {
  #ahead = 0;

  now(): number {
    return Date.now() + this.#ahead;
  }

  move(milliseconds: number): void {
    if (milliseconds < 0) throw new Error('The sandbox only moves forward; reset it to start again');
    this.#ahead += milliseconds;
  }

  reset(): void {
    this.#ahead = 0;
  }
}
