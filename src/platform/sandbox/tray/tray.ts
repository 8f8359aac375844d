import type { Notice } from '../../../models/noticeOf.ts';
import { createListeners } from '../../../value/listeners.ts';
import { control } from '../control.ts';
import { record } from '../phone.ts';

/** A notification above the screen, and who has put it there. */
export interface Shown extends Pick<Notice, 'title' | 'text' | 'payload'> {
  readonly by: 'app' | 'phone';
}

const KEPT = 'tray';

/** What is shown outlives the app, as on any phone. */
const read = (): readonly Shown[] => JSON.parse(localStorage.getItem(KEPT) ?? '[]');

const change = async (next: readonly Shown[]) => {
  localStorage.setItem(KEPT, JSON.stringify(next));
  const { drawTray } = await import('./drawTray.tsx');
  drawTray(next, tap);
};

/** Taps that come before anybody listens, as the one that starts the app, wait for their listener. */
const waiting: Shown[] = [];
const listeners = { app: createListeners<[string]>(), phone: createListeners<[string]>() };
const heard = new Set<Shown['by']>();

/** It brings the app to the front. */
function tap(shown: Shown): void {
  control('setPhone', { isInForeground: true });
  change(read().filter((other) => JSON.stringify(other) !== JSON.stringify(shown)));
  if (heard.has(shown.by)) listeners[shown.by].notify(shown.payload);
  else waiting.push(shown);
}

export const tray = {
  /** The app has room for one. The phone draws a further one for each message. */
  show({ title, text, payload }: Omit<Shown, 'by'>, by: Shown['by']): void {
    record('notifications', { title, text, payload });
    const others = read().filter((other) => by === 'phone' || other.by === 'phone');
    change([...others, { title, text, payload, by }]);
  },
  clear: () => change([]),
  onTap(by: Shown['by'], listener: (payload: string) => void): () => void {
    const stop = listeners[by].subscribe(listener);
    heard.add(by);
    for (const { payload } of waiting.filter((shown) => shown.by === by)) listener(payload);
    waiting.splice(0, waiting.length, ...waiting.filter((shown) => shown.by !== by));
    return stop;
  },
};

if (read().length > 0) change(read());
