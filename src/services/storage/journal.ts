import type { Journal, OpenAction, Opened } from '../../container/journal.ts';
import { provider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import type { Hold } from '../../platform/windows.ts';
import { DAY_MS } from '../../value/moment.ts';
import { within } from '../../value/wait.ts';
import { reportFailure } from '../log/errorReporter.ts';
import { preferencesServiceProvider } from './preferences.ts';

const PREFIX = 'sent: ';
/** By then the player's lists show what came of it, and a later action could be taken for this one. */
const FORGET_AFTER_MS = DAY_MS;
/** A phone that cannot write must not keep anybody from his money. */
const WRITE_WITHIN_MS = 2_000;

/** The names of all that earlier runs may have left open. */
export const namesInJournal = (ref: Reader): readonly string[] =>
  ref
    .read(preferencesServiceProvider)
    .keysFrom(PREFIX)
    .map((key) => key.slice(PREFIX.length));

const FREE: Opened = { kind: 'free' };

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
      store(preferences.set(`${PREFIX}${name}`, `${Date.now()} ${known}`));

    async function enter(name: string, seen: string | undefined): Promise<Opened> {
      const { windows } = ref.read(platformProvider);
      const hold = await windows.hold(`${PREFIX}${name}`);
      if (isOver) {
        hold.release();
        return { kind: 'free' };
      }
      holds.set(name, hold);
      let action: OpenAction | undefined;
      await store(
        preferences.readAgain(`${PREFIX}${name}`).then((text) => {
          action = read(text);
        }),
      );
      if (action && action.known !== seen) return { kind: 'left', action };
      return { kind: hold.hadToWait ? 'waited' : 'free' };
    }

    return {
      find: (name) => read(preferences.getString(`${PREFIX}${name}`)),
      async open(name, known, seen) {
        const opened = holds.has(name) ? FREE : await enter(name, seen);
        if (opened.kind !== 'left' && !isOver) await write(name, known);
        return opened;
      },
      close(name, known) {
        if (isOver) return;
        if (known === undefined) store(preferences.remove(`${PREFIX}${name}`));
        holds.get(name)?.release();
        holds.delete(name);
      },
    };
  },
  { keepAlive: true },
);

function read(text: string | undefined): OpenAction | undefined {
  const [, written, known] = /^(\d+) (.*)$/s.exec(text ?? '') ?? [];
  // The phone's date may have been ahead then, and whoever looks for the action would go on until that date.
  const since = Math.min(Number(written), Date.now());
  if (known === undefined || Date.now() - since > FORGET_AFTER_MS) return undefined;
  return { known, since };
}
