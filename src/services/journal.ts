import type { Journal, OpenAction } from '../container/journal.ts';
import { provider } from '../container/providers.ts';
import { platformProvider } from '../platform/platform.ts';
import type { Hold } from '../platform/windows.ts';
import { within } from '../value/wait.ts';
import { reportFailure } from './errorReporter.ts';
import { preferencesServiceProvider } from './preferences.ts';

const PREFIX = 'sent: ';
/** By then the player's lists show what came of it, and a later action could be taken for this one. */
const FORGET_AFTER_MS = 24 * 3_600_000;
/** A phone that cannot write must not keep anybody from his money. */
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

    const store = async (work: Promise<unknown>) => {
      const late = () => new Error('The preferences do not answer');
      await within(WRITE_WITHIN_MS, work, late).catch((error) =>
        reportFailure(ref, 'keeping a journal', error),
      );
    };
    const write = (name: string, known: string) =>
      store(preferences.set(PREFIX + name, `${Date.now()} ${known}`));

    /** Alone from now on. Gives what another window has left, or what it has just finished. */
    async function enter(name: string, known: string, seen: string | undefined) {
      const { windows } = ref.read(platformProvider);
      const hold = await windows.hold(PREFIX + name);
      if (isOver) {
        hold.release();
        return undefined;
      }
      holds.set(name, hold);
      let left: OpenAction | undefined;
      await store(
        preferences.readAgain(PREFIX + name).then((text) => {
          left = read(text);
        }),
      );
      if (left && left.known !== seen) return left;
      return hold.hadToWait ? { known, since: Date.now() } : undefined;
    }

    return {
      find: (name) => read(preferences.getString(PREFIX + name)),
      async open(name, known, seen) {
        const isAlone = holds.has(name);
        const left = isAlone ? undefined : await enter(name, known, seen);
        if (!left && !isOver) await write(name, known);
        return left;
      },
      close(name, known) {
        if (isOver) return;
        if (known === undefined) store(preferences.remove(PREFIX + name));
        holds.get(name)?.release();
        holds.delete(name);
      },
    };
  },
  { keepAlive: true },
);

function read(text: string | undefined): OpenAction | undefined {
  const [, since, known] = /^(\d+) (.*)$/s.exec(text ?? '') ?? [];
  if (known === undefined || Date.now() - Number(since) > FORGET_AFTER_MS) return undefined;
  return { known, since: Number(since) };
}
