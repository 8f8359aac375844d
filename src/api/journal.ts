import { provider } from '../container/providers.ts';
import type { Reader } from '../container/ref.ts';
import { platformProvider } from '../platform/platform.ts';
import type { Hold } from '../platform/windows.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { appLogger } from '../services/log/log.ts';
import { playerIdProvider } from '../services/session/playerId.ts';
import { preferencesServiceProvider } from '../services/storage/preferences.ts';
import { DAY_MS } from '../value/moment.ts';
import { within } from '../value/wait.ts';

/** An action that has been sent, and whose outcome is not known yet. */
interface OpenAction {
  /** What was known when it was sent, as its owner has written it. */
  readonly known: string;
  /** In milliseconds since 1970. */
  readonly since: number;
}

/** "free": it may be sent. */
type Opened =
  | { readonly kind: 'free' }
  /** Another window has just done the same. */
  | { readonly kind: 'waited' }
  /** An earlier run of the app, or session of the player, has left one open. */
  | { readonly kind: 'left'; readonly action: OpenAction };

/** Kept on the phone, so that the next run of the app knows what this one has begun. */
interface Journal {
  /** The names of all that the player has left open earlier. */
  names(): readonly string[];
  /** What they have left open under this name, in an earlier run or before they signed out. */
  find(name: string): OpenAction | undefined;
  /**
   * Notes an action before it is sent. Waits as long as another window does the same one. `seen`: what the caller
   * knows to be open.
   */
  open(name: string, known: string, seen?: string): Promise<Opened>;
  /** Removes the entry once the end is known. With `known` it stays for the next attempt. */
  close(name: string, known?: string): void;
}

/** What is on its way when the app ends or the player signs out can take effect for as long as its answer is awaited. */
export const ANSWER_WITHIN_MS = 10_000;

const BY_PLAYER = 'sent by ';
const BY_SOMEBODY = 'sent: ';
/** By then the player's lists show what came of it, and a later action could be taken for this one. */
const FORGET_AFTER_MS = DAY_MS;
/** A phone that cannot write must not keep players from their money. */
const WRITE_WITHIN_MS = 2_000;

export const journalProvider = provider<Journal>(
  'journalProvider',
  (ref) => {
    const preferences = ref.read(preferencesServiceProvider);
    const holds = new Map<string, Hold>();
    let isOver = false;
    ref.onDispose(() => {
      isOver = true;
      for (const { release } of holds.values()) release();
    });
    /** What the keys of this player's notes begin with. Nobody else's are looked at. */
    const prefix = () => {
      const player = ref.read(playerIdProvider);
      return player ? (`${BY_PLAYER}${player}: ` as const) : BY_SOMEBODY;
    };
    const keyOf = (name: string) => `${prefix()}${name}` as const;

    const store = async (work: Promise<unknown>) => {
      const late = () => new Error('The preferences do not answer');
      await within(WRITE_WITHIN_MS, work, late).catch((error) =>
        reportFailure(ref, 'keeping a journal', error),
      );
    };

    /** Notes without a player belong to the one who is signed in: any other's are gone with their session. */
    const takeOver = (player: string) => {
      if (!player) return;
      for (const key of preferences.keysFrom(BY_SOMEBODY)) {
        const text = preferences.getString(key) ?? '';
        store(preferences.set(keyOf(key.slice(BY_SOMEBODY.length)), withoutAccount(text)));
        store(preferences.remove(key));
      }
    };
    ref.listen(playerIdProvider, takeOver);
    takeOver(ref.read(playerIdProvider));
    for (const key of preferences.keysFrom(BY_PLAYER)) {
      if (!read(preferences.getString(key))) store(preferences.remove(key));
    }

    async function enter(name: string, seen: string | undefined): Promise<Opened> {
      const key = keyOf(name);
      const hold = await ref.read(platformProvider).windows.hold(key);
      if (isOver) {
        hold.release();
        return { kind: 'free' };
      }
      holds.set(name, hold);
      let action: OpenAction | undefined;
      await store(
        preferences.readAgain(key).then((text) => {
          action = read(text);
        }),
      );
      if (action && action.known !== seen) return { kind: 'left', action };
      return { kind: hold.hadToWait ? 'waited' : 'free' };
    }

    return {
      names: () =>
        preferences
          .keysFrom(prefix())
          .filter((key) => read(preferences.getString(key)))
          .map((key) => key.slice(prefix().length)),
      find: (name) => read(preferences.getString(keyOf(name))),
      async open(name, known, seen) {
        const opened: Opened = holds.has(name) ? { kind: 'free' } : await enter(name, seen);
        if (opened.kind !== 'left' && !isOver) await store(preferences.set(keyOf(name), write(known)));
        return opened;
      },
      close(name, known) {
        if (isOver) return;
        if (known === undefined) store(preferences.remove(keyOf(name)));
        holds.get(name)?.release();
        holds.delete(name);
      },
    };
  },
  { keepAlive: true },
);

const write = (known: string): string => `${Date.now()} ${known}`;

/** Earlier versions noted to whom a withdrawal goes. */
const withoutAccount = (text: string): string => text.replace(/"upi(?:Name)?":"(?:[^"\\]|\\.)*",/g, '');

function read(text: string | undefined): OpenAction | undefined {
  const [, written, known] = /^(\d+) (.*)$/s.exec(text ?? '') ?? [];
  // The phone's date may have been ahead then, and the search for the action would go on until that date.
  const since = Math.min(Number(written), Date.now());
  if (known === undefined || Date.now() - since > FORGET_AFTER_MS) return undefined;
  return { known, since };
}

/** What a machine keeps on the phone before it sends something, and how the next run finds out what came of it. */
export interface Journaled<State, Step> {
  /** What the next run has to know. Undefined while nothing is open. */
  readonly write: (state: State) => string | undefined;
  /** The first step of the next run. */
  readonly resume: (action: OpenAction, now: number) => Step;
  /**
   * After another window has done the same: asks the server whether that was the very action that the player wants
   * here, before it is sent once more.
   */
  readonly checkFirst: (state: State, now: number) => Step;
}

/**
 *   journal: journaled(SentJoin, {
 *     sentOf: (flow) => …,
 *     resume: (sent, now) => ask({ phase: 'searching', ...sent }, { kind: 'search' }, now),
 *     checkFirst: (flow, now) => ask({ ...flow, phase: 'checking' }, { kind: 'search' }, now),
 *   })
 */
export const journaled = <Sent, State, Step>(
  record: { read(json: unknown): Sent; write(sent: Sent): unknown },
  {
    sentOf,
    resume,
    checkFirst,
  }: {
    readonly sentOf: (state: State) => Sent | undefined;
    /** `sentAt`: of the same clock as `now`. */
    readonly resume: (sent: Sent, now: number, sentAt: number) => Step;
    readonly checkFirst: (state: State, now: number) => Step;
  },
): Journaled<State, Step> => ({
  checkFirst,
  write(state) {
    const sent = sentOf(state);
    return sent && JSON.stringify(record.write(sent));
  },
  resume: ({ known, since }, now) => resume(record.read(JSON.parse(known)), now, now + since - Date.now()),
});

interface JournalOwner<State, Step> {
  readonly name: string;
  readonly rules: Journaled<State, Step>;
  readonly isAlive: () => boolean;
  readonly latest: () => State;
  /** Takes a step in place of the present one, whose effects are dropped. */
  readonly replace: (step: Step) => void;
}

/** Keeps the journal in step with one machine. */
export class JournalEntry<State, Step> {
  readonly #journal: Journal;
  readonly #owner: JournalOwner<State, Step>;
  #known: string | undefined;
  #maySend: Promise<boolean> | undefined;

  constructor(ref: Reader, owner: JournalOwner<State, Step>) {
    this.#journal = ref.read(journalProvider);
    this.#owner = owner;
  }

  /** Whether the effects of the present state may run: known once it is written. Undefined when nothing has to be. */
  get maySend(): Promise<boolean> | undefined {
    return this.#maySend;
  }

  /** The first step of a run whose predecessor has left something open. */
  resume(): Step | undefined {
    const left = this.#journal.find(this.#owner.name);
    return left && this.#stepAfter(left);
  }

  note(next: State, isRunning: boolean): void {
    const { name, rules } = this.#owner;
    const seen = this.#known;
    const known = rules.write(next);
    this.#known = known;
    if (known === undefined || !isRunning) {
      this.#maySend = undefined;
      if (seen !== undefined) this.#journal.close(name, known);
    } else if (known !== seen || !this.#maySend) {
      this.#maySend = this.#journal.open(name, known, seen).then((opened) => this.#mayFollow(opened));
    }
  }

  #mayFollow(opened: Opened): boolean {
    const { rules, isAlive, latest, replace } = this.#owner;
    if (opened.kind === 'free' || !isAlive()) return true;
    // The step that comes instead opens the journal for itself.
    this.#maySend = undefined;
    const step =
      opened.kind === 'left' ? this.#stepAfter(opened.action) : rules.checkFirst(latest(), performance.now());
    if (step) replace(step);
    return !step;
  }

  /** Finds out what came of something that this run has not sent itself. */
  #stepAfter(action: OpenAction): Step | undefined {
    const { name, rules } = this.#owner;
    try {
      const step = rules.resume(action, performance.now());
      appLogger.debug(`${name}: left open`);
      this.#known = action.known;
      return step;
    } catch {
      // Written by another version of the app.
      appLogger.debug(`${name}: unreadable`);
      this.#journal.close(name);
      return undefined;
    }
  }
}
