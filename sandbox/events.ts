import type { Clock } from './clock.ts';

interface DueEvent {
  readonly at: number;
  readonly run: () => void;
}

/**
 * All planned events, in order of time. While an event runs, `now()` is its planned time, even if it runs late because the
 * clock has jumped.
 */
export class Events {
  readonly #due: DueEvent[] = [];
  #timeOfEvent: number | undefined;

  constructor(private readonly clock: Pick<Clock, 'now'>) {}

  /** Milliseconds since 1970; the time of the event while one is carried out. */
  now(): number {
    return this.#timeOfEvent ?? this.clock.now();
  }

  at(time: number, run: () => void): void {
    let [from, to] = [0, this.#due.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if ((this.#due[middle] as DueEvent).at > time) to = middle;
      else from = middle + 1;
    }
    this.#due.splice(from, 0, { at: time, run });
  }

  after(milliseconds: number, run: () => void): void {
    this.at(this.now() + milliseconds, run);
  }

  /** How far the world is behind its clock while it catches up with a time that nobody saw. */
  lag(): number {
    return this.clock.now() - this.now();
  }

  /** Carries out what is due by the sandbox's clock. */
  play(): void {
    const until = this.clock.now();
    try {
      while (this.#due[0] && this.#due[0].at <= until) {
        const event = this.#due.shift() as DueEvent;
        this.#timeOfEvent = event.at;
        event.run();
      }
    } finally {
      this.#timeOfEvent = undefined;
    }
  }
}
