/*
 * Plays the push service for the sandbox: a message sent to this browser's token goes either to
 * the app's listeners or into the tray. The token lives in localStorage, is created on first need
 * and is also what topics are followed with. Messages arrive only after the first onMessage call.
 */
import type { PushMessage } from '../../models/noticeOf.ts';
import { createListeners } from '../../value/listeners.ts';
import type { PushPort } from '../push.ts';
import { control } from './control.ts';
import { answerAs, onUpdate, setting } from './phone.ts';
import { tray } from './tray/tray.ts';

const TOKEN = 'push token';
const listeners = createListeners<[PushMessage]>();

/** What the phone's own service reads of the app's preferences. */
const preference = (key: string): unknown => JSON.parse(localStorage.getItem(`preference ${key}`) ?? 'null');

function localeOfApp() {
  // The preference is itself a text holding JSON, hence the second parse. A missing one gives an
  // empty object and so en-US; hi with IN gives hi-IN.
  const { langCode, countryCode } = JSON.parse(String(preference('currentLocale') ?? '{}'));
  return langCode === 'hi' ? (`hi-${countryCode as 'US' | 'IN'}` as const) : 'en-US';
}

async function take({ token, ...message }: PushMessage & { readonly token: string }): Promise<void> {
  // Without a stored token the comparison with null fails, so nothing is delivered after
  // deleteToken.
  if (token !== localStorage.getItem(TOKEN)) return;
  if (await setting('isInForeground', true)) return listeners.notify(message);
  if (preference('push_token') !== 'inUse') return;
  const { noticeOf } = await import('../../models/noticeOf.ts');
  const notice = noticeOf(message, { locale: localeOfApp() });
  // Android draws by itself what has words of its own.
  if (notice) tray.show(notice, message.notification ? 'phone' : 'app');
}

let isTaking = false;

/** This browser's token, created when there is none. */
function ownToken(): string {
  const token = localStorage.getItem(TOKEN) ?? crypto.randomUUID();
  localStorage.setItem(TOKEN, token);
  return token;
}

export const push: PushPort = {
  token: () => answerAs('push', ownToken),
  deleteToken: () =>
    answerAs('push', async () => {
      // The token has to be sent before it is removed, as it could not be read afterwards.
      await control('deletePushToken', { token: localStorage.getItem(TOKEN) });
      localStorage.removeItem(TOKEN);
    }),
  onToken: () => () => {},
  onMessage(listener) {
    // Subscribes once for all listeners; a second subscription would deliver each message twice.
    if (!isTaking) onUpdate('push', take);
    isTaking = true;
    return listeners.subscribe(listener);
  },
  onTap: (listener) => tray.onTap('phone', listener),
};

export const followTopic = (topic: string, isFollowed: boolean): Promise<unknown> =>
  control('followTopic', { token: ownToken(), topic, isFollowed });
