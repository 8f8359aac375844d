/*
 * Builds the app in its device mode and starts it in a browser page where a script plays the
 * native plug-ins. The page's requests are answered from the build where it has the file, and go
 * on to the running server otherwise. Calls to plug-ins come back to the test through noteCall,
 * and window.tell sends events the other way.
 */
import { existsSync } from 'node:fs';
import { build } from 'vite';
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';

const BUILT = 'node_modules/.cache/phone';

/** What the plug-ins of a new phone answer. All others have nothing to say. */
const answers = {
  'App.getInfo': { name: 'Tarvelin', id: 'app.tarvelin.client', version: '1.0.0', build: '10000' },
  'App.getState': { isActive: true },
  'Device.getId': { identifier: '0123456789abcdef' },
  'FirebaseMessaging.getToken': { token: 'phone' },
  'FirebaseRemoteConfig.getAll': { values: {} },
  'LocalNotifications.checkPermissions': { display: 'granted' },
  'NativeCalls.send': { reply: [false] },
  'Network.getStatus': { connected: true },
  'Preferences.keys': { keys: [] },
};

test('the app that is built for the phone starts on its plug-ins, and hears of its keys', async ({
  page,
  address,
  sandbox,
}) => {
  // Vite reads variables with this prefix from the process when it resolves its configuration, so
  // they must be set before the build.
  Object.assign(process.env, {
    VITE_API_BASE_ADDRESS: address,
    VITE_ASSET_HOST: `${address}/sandbox/assets/`,
    VITE_LINK_HOST: 'tarvelin.example',
    VITE_SUPPORT_ADDRESS: 'support@tarvelin.example',
    VITE_COMMUNITY_CHAT: 'https://chat.tarvelin.example/',
    VITE_PAYMENT_ENVIRONMENT: 'sandbox',
    VITE_PAYMENT_MERCHANT: 'tarvelin',
    VITE_PAYMENT_CLIENT: 'tarvelin',
  });
  // Public files are left out of the build, so requests for them find nothing there and go on to
  // the server.
  await build({ mode: 'device', logLevel: 'error', build: { outDir: BUILT, copyPublicDir: false } });
  await page.route('**', (route) => {
    const { pathname } = new URL(route.request().url());
    // Has to come before the check for files: for `/` that check would find the output folder
    // itself, which cannot be sent as a page.
    if (route.request().isNavigationRequest()) return route.fulfill({ path: `${BUILT}/index.html` });
    if (existsSync(BUILT + pathname)) return route.fulfill({ path: BUILT + pathname });
    // The backend is there, the phone that the sandbox plays is not.
    return pathname.startsWith('/sandbox') ? route.abort() : route.continue();
  });

  const session = JSON.stringify(await sandbox.control('signIn', { phone: KABIR }));
  const calls: string[] = [];
  await page.exposeFunction('noteCall', (call: string) => calls.push(call));
  // The arguments are serialised on their way into the page, so the answers can only be plain
  // data. SecureStorage gives this session whichever key it is asked for.
  await page.addInitScript(playPlugins, { ...answers, 'SecureStorage.getItem': session });
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Hey Kabir!' })).toBeVisible();

  await page.evaluate(() => window.tell('backButton', { canGoBack: false }));
  // The calls arrive from the page a little later, hence the polling. With nowhere to go back to,
  // the key minimises the app.
  await expect.poll(() => calls).toContain('App.minimizeApp');
});

declare global {
  interface Window {
    noteCall(call: string): void;
    /** Has the plug-ins tell the app of an event. */
    tell(event: string, news: object): void;
  }
}

/** Stands where the Android shell does. Runs in the page, before the app. */
function playPlugins(answers: Record<string, unknown>): void {
  const listeners: { eventName: string; listener: (news: object) => void }[] = [];
  window.tell = (event, news) => {
    for (const { eventName, listener } of listeners) if (eventName === event) listener(news);
  };
  type Is = (method: { name: string }) => boolean;
  // Capacitor looks up a method by passing a test to `find`. Instead of listing methods, the test
  // is tried on the two names about events: if one passes, the call goes to nativeCallback,
  // otherwise to nativePromise.
  const isAboutEvents = (is: Is) => is({ name: 'addListener' }) || is({ name: 'removeListener' });
  const methods = { find: (is: Is) => ({ rtype: isAboutEvents(is) ? 'none' : 'promise' }) };
  // Capacitor takes the platform for Android once androidBridge exists, even when it is empty.
  Object.assign(window, {
    androidBridge: {},
    Capacitor: {
      PluginHeaders: { find: () => ({ methods }) },
      async nativePromise(plugin: string, method: string) {
        window.noteCall(`${plugin}.${method}`);
        return answers[`${plugin}.${method}`] ?? {};
      },
      nativeCallback(_plugin: string, _method: string, { eventName = '' }, listener: () => void) {
        // push returns the new length, so the first listener gets the id `1`, the next `2`.
        return String(listeners.push({ eventName, listener }));
      },
    },
  });
}
