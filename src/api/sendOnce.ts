import { stateProvider } from '../container/providers.ts';
import type { Reader, Writer } from '../container/ref.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { runLater } from '../services/phone/tryAgain.ts';
import { sessionEpochProvider } from '../services/session/sessionEpoch.ts';
import { wait } from '../value/wait.ts';
import { failureText, isOutcomeUnknown } from './failures.ts';
import { ANSWER_WITHIN_MS, journalProvider } from './journal.ts';

export type Outcome =
  | { readonly kind: 'done' }
  /** "refused": nothing has happened; "unclear": the answer got lost, and nobody could find out. */
  | {
      readonly kind: 'refused' | 'unclear';
      /** A sentence for the player. */
      readonly reason: string;
      readonly error?: unknown;
    };

export interface OnceOptions {
  /** What is being done, for reports: "leaving a contest". */
  readonly action: string;
  /**
   * Its name on the phone, "leaving 12", for what must count once even when the phone ends the app in the middle or
   * another window does the same. One whose outcome is open is looked for before the next is sent.
   */
  readonly keptAs?: string;
  /** Resolves to false when the server says no without a reason. */
  readonly send: () => Promise<unknown>;
  /**
   * Looks where the server would show it, and fails when it cannot. Asked only when the answer got lost, which is
   * "unclear" at once where nothing can be looked at.
   */
  readonly hasHappened?: () => Promise<boolean>;
  /** How long the server may take to show it. */
  readonly lookForMs?: number;
  /** Goes on for as long as nobody can look. */
  readonly insists?: boolean;
  /** What the player reads when nothing has happened and the server does not say why. */
  readonly notDone?: string;
  readonly unclear?: string;
}

const LOOK_EVERY_MS = 2_000;
const LOOK_FOR_MS = 20_000;
/** The journal needs no details: the outcome is looked up on the server. */
const SENT = 'sent';

type UnderWay = ReadonlyMap<string, Promise<Outcome>>;

/** What is being sent or looked for now, by its name on the phone. */
export const underWayProvider = stateProvider('underWayProvider', (): UnderWay => new Map(), {
  keepAlive: true,
});

/**
 * For what must count once and needs no queue: it is sent once, and never again because its answer got lost. All
 * callers that ask for the same while it is under way get the same outcome.
 */
export function sendOnce(ref: Writer, once: OnceOptions): Promise<Outcome> {
  const { keptAs } = once;
  if (keptAs === undefined) return send(ref, once);
  return shared(ref, keptAs, () => sendKept(ref, { ...once, keptAs }));
}

function shared(ref: Writer, name: string, begin: () => Promise<Outcome>): Promise<Outcome> {
  const underWay = ref.notifier(underWayProvider);
  const present = underWay.state.get(name);
  if (present) return present;
  const outcome: Promise<Outcome> = begin().finally(() => {
    // Another player may have signed in by then, and do the same.
    underWay.state = new Map([...underWay.state].filter(([, one]) => one !== outcome));
  });
  underWay.state = new Map([...underWay.state, [name, outcome]]);
  return outcome;
}

async function sendKept(ref: Reader, once: KeptOnce & OnceOptions): Promise<Outcome> {
  const { keptAs } = once;
  const isSameSession = sessionOf(ref);
  const journal = ref.read(journalProvider);
  const opened = await journal.open(keptAs, SENT);
  // After another window's attempt one look is enough: its outcome is known by now.
  const since = opened.kind === 'left' ? opened.action.since + ANSWER_WITHIN_MS : 0;
  let outcome = opened.kind === 'free' ? undefined : await look(ref, once, since);
  if (isSameSession() && (!outcome || outcome.kind === 'refused')) {
    if (opened.kind === 'left') await journal.open(keptAs, SENT);
    outcome = await send(ref, once);
  }
  outcome ??= unclear(ref, once);
  journal.close(keptAs, outcome.kind === 'unclear' ? SENT : undefined);
  return outcome;
}

type KeptOnce = Omit<OnceOptions, 'send'> & { readonly keptAs: string };

/** Whether an earlier run of the app has sent one whose outcome is open. */
export const isLeftOpen = (ref: Reader, keptAs: string): boolean =>
  ref.read(journalProvider).find(keptAs) !== undefined;

/** What came of it. Sends nothing. */
export const outcomeOfEarlier = (ref: Writer, once: KeptOnce): Promise<Outcome> =>
  shared(ref, once.keptAs, () => findEarlier(ref, once));

async function findEarlier(ref: Reader, once: KeptOnce): Promise<Outcome> {
  const journal = ref.read(journalProvider);
  const { since = Date.now() } = journal.find(once.keptAs) ?? {};
  await journal.open(once.keptAs, SENT);
  const outcome = await look(ref, once, since + ANSWER_WITHIN_MS);
  journal.close(once.keptAs, outcome.kind === 'unclear' ? SENT : undefined);
  return outcome;
}

async function send(ref: Reader, once: OnceOptions): Promise<Outcome> {
  try {
    if ((await once.send()) !== false) return { kind: 'done' };
    return { kind: 'refused', reason: once.notDone ?? failureText(undefined, ref) };
  } catch (error) {
    reportFailure(ref, once.action, error);
    if (!isOutcomeUnknown(error)) return { kind: 'refused', reason: failureText(error, ref), error };
    return look(ref, once, Date.now(), error);
  }
}

/** Until it is found, or the server has had its time. `since`: when its answer was given up at the latest. */
async function look(
  ref: Reader,
  once: Omit<OnceOptions, 'send'>,
  since: number,
  error?: unknown,
): Promise<Outcome> {
  const { action, hasHappened, lookForMs = LOOK_FOR_MS, insists, notDone } = once;
  if (!hasHappened) return unclear(ref, once, error);
  const isSameSession = sessionOf(ref);
  const until = performance.now() + since + lookForMs - Date.now();
  // After a sign-in the answers are about another player.
  while (isSameSession()) {
    const isLast = performance.now() >= until;
    try {
      if (await hasHappened()) return { kind: 'done' };
      if (isLast) return { kind: 'refused', reason: notDone ?? failureText(error, ref), error };
    } catch (failure) {
      reportFailure(ref, `finding out about ${action}`, failure);
      if (isLast && !insists) break;
    }
    // Looks without an end wait for the network, and for the player.
    await (isLast ? new Promise<void>((look) => runLater(ref, LOOK_EVERY_MS, look)) : wait(LOOK_EVERY_MS));
  }
  return unclear(ref, once, error);
}

const unclear = (ref: Reader, once: Pick<OnceOptions, 'unclear'>, error?: unknown): Outcome => ({
  kind: 'unclear',
  reason: once.unclear ?? failureText(error, ref),
  error,
});

function sessionOf(ref: Reader): () => boolean {
  const session = ref.read(sessionEpochProvider);
  return () => session === ref.read(sessionEpochProvider);
}
