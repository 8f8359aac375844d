/*
 * Plays push messages, coin awards and tapped links through a test phone joined to a sandbox
 * server. Each test builds its phone with phoneOf, which signs a player in, starts the
 * notifications and lets the token registration run before the test acts. The phone and the server
 * share one `service` object that holds the current token, and a message reaches the phone only if
 * it carries that token.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { KABIR, MEERA } from '../../sandbox/accounts/players.ts';
import { createSandbox } from '../../sandbox/createSandbox.ts';
import { endSession } from '../auth/session/logOut.ts';
import type { Notice, PushMessage } from '../models/noticeOf.ts';
import type { Layers } from '../navigation/layers.ts';
import { type Navigation, openRouterProvider } from '../navigation/navigation.ts';
import { pass, settle, TestPhone } from '../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { createListeners } from '../value/listeners.ts';
import { openNotification } from './openNotification.ts';
import { startNotifications } from './startNotifications.ts';

vi.mock('../services/log/log.ts');

const layers: Layers = { open: async () => undefined };

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') }));
afterEach(() => void vi.useRealTimers());

test('the token of a player who has signed out is deleted before the next player gets one', async () => {
  const phone = await phoneOf(KABIR);
  expect(await phone.push(KABIR)).toBe(1);
  expect(phone.shown()).toEqual(['Result Ready!']);

  // From here deleteToken throws, so the sign-out leaves token-1 in place both in the service and
  // on the server.
  phone.service.isThere = false;
  await endSession(phone.container);
  await settle();
  expect(phone.shown()).toEqual([]);
  // The service does not answer, so the former player's token still works. Its messages must not be shown.
  expect(await phone.push(KABIR)).toBe(1);
  expect(phone.shown()).toEqual([]);

  // The second phone takes over the sandbox, the preferences and the service of the first, as if
  // the next player signed in on the same device. The old token cannot be deleted yet, so no new
  // one is registered and the push reaches 0 phones.
  const next = await phoneOf(MEERA, phone);
  expect(await next.push(MEERA)).toBe(0);
  next.service.isThere = true;
  // Losing and regaining the network is what prompts another try. This time the deletion works,
  // and Meera gets token-2.
  next.setNetwork(false);
  next.setNetwork(true);
  await pass(1000);
  expect(await next.push(KABIR)).toBe(0);
  expect(await next.push(MEERA)).toBe(1);
  expect(next.shown()).toEqual(['Result Ready!']);
});

// The columns are the page on top, the id in the message and the titles expected on the phone.
// Without an id, only the celebration page hides the result.
test.each([
  ['its own page', 'tournament', '7', []],
  ['the page of another contest', 'tournament', '8', ['Result Ready!']],
  ['the celebration of the win', 'tournamentWonCrowningScreen', undefined, []],
  ['home', 'home', '7', ['Result Ready!']],
])('the result of a contest, on %s', async (_, page, id, shown) => {
  const phone = await phoneOf(KABIR);
  // The open contest is number 7. A question without an id matches by page name alone, while id 8
  // does not match even on the tournament page.
  const isOnTop: Navigation['isOnTop'] = (name, params) => name === page && (params?.id ?? '7') === '7';
  phone.container.notifier(openRouterProvider).state = { navigation: { isOnTop } as Navigation, layers };
  await phone.push(KABIR, { id });
  expect(phone.shown()).toEqual(shown);
});

// `credits` is the balance expected at the end. In the last row the server books the coins but its
// answer is cut off, so the player must end with 100 and see no failure.
test.each([
  ['the first time', {}, 100, []],
  ['twice', { error: 'You have already earned your coins' }, 0, ['You have already earned your coins.']],
  ['a server in trouble', { status: 502 }, 0, ['Something went wrong, please try again']],
  ['an answer that got lost', { takesEffect: true, cut: true }, 100, []],
])('coins of a notification, %s', async (_, fault, credits, told) => {
  const phone = await phoneOf(KABIR);
  if (Object.keys(fault).length > 0)
    await phone.sandbox.control('failNext', { operation: 'AwardCreditToUser', ...fault });
  await openNotification(phone.container, JSON.stringify({ credit: '100' }));
  // openNotification does not wait for awardCredits, so the clock has to move on before the
  // balance is final.
  await pass(30_000);
  expect(phone.container.read(currentUserStateNotifierProvider)?.credits).toBe(credits);
  expect(phone.texts()).toEqual(told);
});

// The last row has a leading space and capitals. URL parsing strips the one and lowers the other,
// so it is still recognised as `upi:` and nothing opens.
test.each([
  ['a web page', 'https://house.example/news', ['https://house.example/news']],
  ['a chat', 'whatsapp://send?text=Hello', ['whatsapp://send?text=Hello']],
  ['a payment', 'upi://pay?pa=stranger@bank&am=500', []],
  ['a payment in capitals', ' UPI://pay?pa=stranger@bank&am=500', []],
])('a tapped notification with the link of %s', async (_, link, opened) => {
  const phone = await phoneOf(KABIR);
  await openNotification(phone.container, JSON.stringify({ follow_link: link }));
  expect(phone.opened).toEqual(opened);
});

/** The phone's notifications and push service, played by the sandbox. */
async function phoneOf(
  player: string,
  kept: Partial<Pick<TestPhone, 'sandbox' | 'preferences'>> & { service?: Service } = {},
) {
  const sandbox = kept.sandbox ?? createSandbox();
  const service = kept.service ?? { isThere: true, token: undefined, count: 0 };
  const shown: Notice[] = [];
  const messages = createListeners<[PushMessage]>();
  sandbox.updates.subscribe((topic, data) => {
    const { token, ...message } = data as PushMessage & { token: string };
    // The token decides about delivery and is taken off before the message is passed on, as the
    // listeners expect a plain PushMessage.
    if (topic === 'push' && token === service.token) messages.notify(message);
  });
  const need = () => {
    if (!service.isThere) throw new Error('The service does not answer');
  };
  const opened: string[] = [];
  const platform = {
    links: {
      initial: async () => undefined,
      onLink: () => () => {},
      canOpen: async () => true,
      open: async (url: string) => void opened.push(url),
    },
    push: {
      token: async () => {
        // Gives the same token until it is deleted. The counter then makes the next one differ:
        // token-1, then token-2.
        service.token ??= `token-${++service.count}`;
        return service.token;
      },
      deleteToken: async () => {
        need();
        await sandbox.control('deletePushToken', { token: service.token });
        service.token = undefined;
      },
      onToken: () => () => {},
      onMessage: messages.subscribe,
      onTap: () => () => {},
    },
    notifications: {
      createChannels: async () => {},
      // Puts the notice in place of the one before, so `shown` holds one entry at most.
      show: async (notice: Notice) => void shown.splice(0, 1, notice),
      clear: async () => void shown.splice(0),
      onTap: () => () => {},
    },
  };
  const phone = await new TestPhone({ ...kept, sandbox, platform }).signIn({ phone: player });
  phone.start();
  await settle();
  startNotifications(phone.container);
  await phone.container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  await pass(5000);
  return Object.assign(phone, {
    service,
    opened,
    shown: () => shown.map(({ title }) => title),
    texts: () => shown.map(({ text }) => text),
    // Gives the number of phones the sandbox sent to, which says nothing about what was shown:
    // after a sign-out it can be 1 while `shown` stays empty.
    async push(to: string, fields: { readonly id?: string | undefined } = {}) {
      const data = { message: 'shard-generated', ...fields };
      const { phones } = (await sandbox.control('sendPush', { phone: to, data })) as { phones: number };
      await settle();
      return phones;
    },
  });
}

interface Service {
  isThere: boolean;
  token: string | undefined;
  count: number;
}
