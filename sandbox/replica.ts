import type { ReadConfig } from './config.ts';
import type { Sandbox } from './sandbox.ts';
import { World } from './world.ts';

/**
 * A second world that is some time behind the newest one. It answers the queries, as the replicas of a real backend do.
 * Whatever changes the newest world is done here too, once this one has come as far. The same seed and the same changes
 * give the same ids, prizes and games in both.
 */
export class Replica {
  readonly #world: World;

  constructor(
    private readonly newest: World,
    { clock, documents }: Sandbox,
    config: ReadConfig,
    lagMs: number,
  ) {
    // The newest world has told the phone already, and has written the documents.
    const phone = { push() {}, record() {}, setting() {} };
    const known = { read: (key: string) => documents.read(key), set() {}, merge() {}, remove() {} };
    const { bornAt } = newest;
    const now = () => Math.max(bornAt, clock.ago(lagMs));
    this.#world = new World({ now }, phone, config, known, bornAt);
  }

  /** How things stood. */
  catchUp(): World {
    this.#world.events.play();
    return this.#world;
  }

  repeat(change: (world: World) => unknown): void {
    this.#world.events.at(this.newest.now(), () => {
      try {
        change(this.#world);
      } catch {
        // It was refused in the newest world, too.
      }
    });
  }
}
