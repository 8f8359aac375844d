import { hourOf } from './day.ts';
import { gameTitles } from './gameTitles.ts';
import type { Asked, Field, Part } from './part.ts';
import { Refusal } from './refusal.ts';
import type { World } from './world.ts';

interface Pause {
  readonly message: string;
  readonly pausedAt: number;
  readonly resumedAt: number | null;
}

type Feature = 'deposit' | 'withdrawal' | 'rmg';

/** What can be paused for everybody: adding cash, withdrawing, and play for money as a whole. */
export class Features {
  readonly #pauses = new Map<Feature, Pause>();
  /** The line of text that all players see on home. */
  ticker: string | null = null;

  pause(feature: Feature, pause: Pause | undefined): void {
    if (pause) this.#pauses.set(feature, pause);
    else this.#pauses.delete(feature);
  }

  pauseOf(feature: Feature, now: number): Pause | undefined {
    const pause = this.#pauses.get(feature);
    return pause && (pause.resumedAt === null || pause.resumedAt > now) ? pause : undefined;
  }

  /** Refuses the request with the message of the pause, if the feature is paused. */
  requireOpen(feature: Feature, now: number): void {
    const pause = this.pauseOf(feature, now);
    if (pause && pause.pausedAt <= now) throw new Refusal(pause.message);
  }
}

/** Whether a feature can be used now. A pause may be announced before it begins. */
function standing(feature: Feature, world: World) {
  const { message = '', pausedAt, resumedAt } = world.features.pauseOf(feature, world.now()) ?? {};
  return { isOpen: pausedAt === undefined || pausedAt > world.now(), message, pausedAt, resumedAt };
}

const money =
  (feature: Feature): Field =>
  (_, { world }) => {
    const { isOpen: enabled, ...pause } = standing(feature, world);
    return { enabled, ...pause };
  };

export const featuresPart: Part = {
  queries: {
    features: (_, { world: { features } }) => ({
      homeScreenNotificationMessage: features.ticker,
      deposit: money('deposit'),
      withdrawal: money('withdrawal'),
      rmg: (_: unknown, { world }: Asked) => {
        const { message: closedMessage, ...state } = standing('rmg', world);
        return {
          openFrom: hourOf(world.now(), 0),
          openTill: hourOf(world.now(), 24),
          ...state,
          closedMessage,
          parallelContestJoiningDisabledMessage: 'Finish your running tournament before you join this one',
          eligibleGameTitleIDs: gameTitles,
        };
      },
    }),
  },
  commands: {
    /** { feature: "deposit" | "withdrawal" | "rmg", message, inSeconds?, forSeconds? } */
    pauseFeature: ({ feature, message, inSeconds = 0, forSeconds }, world) => {
      const pausedAt = world.now() + Number(inSeconds) * 1000;
      const resumedAt = forSeconds === undefined ? null : pausedAt + Number(forSeconds) * 1000;
      world.features.pause(feature as Feature, { message: String(message), pausedAt, resumedAt });
    },
    resumeFeature: ({ feature }, world) => world.features.pause(feature as Feature, undefined),
    /** { message: "Finals tonight" }, or null for none. */
    setTicker: ({ message }, { features }) => {
      features.ticker = message === null ? null : String(message);
    },
  },
};
