import type { Notice } from '../../../models/noticeOf.ts';
import { createListeners } from '../../../value/listeners.ts';
import { control } from '../control.ts';
import { record } from '../phone.ts';

/** A notification, and whether the app or the phone has posted it. */
export interface TrayEntry extends Pick<Notice, 'title' | 'text' | 'payload'> {
  readonly by: 'app' | 'phone';
}

const STORAGE_KEY = 'tray';

/** Notifications stay when the app is closed, as on any phone. */
const read = (): readonly TrayEntry[] => JSON.parse(localStorage.getItem(STORAGE_KEY) ?? '[]');

const replaceAll = async (next: readonly TrayEntry[]) => {
  localStorage.setItem(STORAGE_KEY, JSON.stringify(next));
  const { drawTray } = await import('./drawTray.tsx');
  drawTray(next, tap);
};

/** Taps that came before the app listened, such as the one that started it. */
const waiting: TrayEntry[] = [];
const listeners = { app: createListeners<[string]>(), phone: createListeners<[string]>() };
const withListener = new Set<TrayEntry['by']>();

function tap(entry: TrayEntry): void {
  control('setPhone', { isInForeground: true });
  replaceAll(read().filter((other) => JSON.stringify(other) !== JSON.stringify(entry)));
  if (withListener.has(entry.by)) listeners[entry.by].notify(entry.payload);
  else waiting.push(entry);
}

export const tray = {
  /** The app's notification replaces its last one. The phone adds one for each message. */
  show({ title, text, payload }: Omit<TrayEntry, 'by'>, by: TrayEntry['by']): void {
    record('notifications', { title, text, payload });
    const others = read().filter((other) => by === 'phone' || other.by === 'phone');
    replaceAll([...others, { title, text, payload, by }]);
  },
  clear: () => replaceAll([]),
  onTap(by: TrayEntry['by'], listener: (payload: string) => void): () => void {
    const stop = listeners[by].subscribe(listener);
    withListener.add(by);
    for (const { payload } of waiting.filter((entry) => entry.by === by)) listener(payload);
    waiting.splice(0, waiting.length, ...waiting.filter((entry) => entry.by !== by));
    return stop;
  },
};

if (read().length > 0) replaceAll(read());
