/*
 * Runs the device build of the app in a browser page while `NativeSide` plays the phone, then
 * takes one player from an invitation link through sign-in, a push, the back button, a lost
 * network and an update. The order matters, as each step starts from the page and the stored
 * values that the step before has left. The second test opens no page: it collects the plug-in
 * calls from the text of the app's port files and looks each one up in `installedPlugins`.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { build } from 'vite';
import { KABIR } from '../../sandbox/accounts/players.ts';
import { expect, type Page, test } from '../app.ts';
import { key } from '../player.ts';
import { installedPlugins } from './installedPlugins.ts';
import { NativeSide } from './nativeSide.ts';

const BUILT = 'node_modules/.cache/phone';

/** Builds the app for phones, and has the page load that. */
async function useDeviceBuild(page: Page, sandbox: string): Promise<void> {
  // Vite puts variables with this prefix into the bundle while it builds, so they have to stand
  // before `build` runs. The sandbox's address thus becomes part of the built code.
  Object.assign(process.env, {
    VITE_API_BASE_ADDRESS: sandbox,
    VITE_ASSET_HOST: `${sandbox}/sandbox/assets/`,
    VITE_LINK_HOST: 'tarvelin.example',
    VITE_SUPPORT_ADDRESS: 'support@tarvelin.example',
    VITE_COMMUNITY_CHAT: 'https://chat.tarvelin.example/',
    VITE_PAYMENT_ENVIRONMENT: 'sandbox',
    VITE_PAYMENT_MERCHANT: 'tarvelin',
    VITE_PAYMENT_CLIENT: 'tarvelin',
  });
  await build({ mode: 'device', logLevel: 'error', build: { outDir: BUILT, copyPublicDir: false } });
  // Only the path counts here, not the host. A navigation to any address gets index.html, a path
  // such as `/assets/a.js` is read from `BUILT` if it is there, and the rest goes on to the
  // server, including files of the public folder, which the build does not copy.
  await page.route('**', (route) => {
    const { pathname } = new URL(route.request().url());
    if (route.request().isNavigationRequest()) return route.fulfill({ path: `${BUILT}/index.html` });
    return existsSync(BUILT + pathname) ? route.fulfill({ path: BUILT + pathname }) : route.continue();
  });
}

test('on its plug-ins, the app goes from an invitation to its next version', async ({
  page,
  address,
  sandbox,
}) => {
  // This has to come before the first load, because the bridge is an init script and takes effect
  // only when a page loads.
  const phone = await NativeSide.of(page, address);
  await useDeviceBuild(page, address);

  const { id } = await sandbox.control<{ id: string }>('setPlayer', { contest: 'open', phone: KABIR });
  // The page itself loads `/`. The link waits in `NativeSide` until the app asks for it with
  // `App.getLaunchUrl`.
  await phone.startApp(`https://tarvelin.example/tournament/?deep_link_sub2=id:${id}`);
  await page.getByLabel('Enter Phone Number').click();
  await expect(page.getByLabel('Enter Phone Number')).toHaveValue('90000 00001');
  await key(page, 'Continue').click();
  await page.getByLabel('One-time code').waitFor();
  // `tell` reaches only listeners that exist at that moment and keeps nothing for later, so the
  // message waits until the app has begun to read.
  await expect.poll(() => phone.callsOf('PhoneNumber.startReading')).toHaveLength(1);
  await phone.tell('PhoneNumber', 'message', { text: '123456 is your code' });
  await expect(page.getByText('Prize Distribution')).toBeVisible();
  // The service does not allow what names a person.
  expect(JSON.stringify(phone.callsOf('FirebaseAnalytics.logEvent'))).not.toContain('9000000001');

  const push = { phone: KABIR, data: { type: 'none' } };
  // This only asks, again and again, whether the backend knows a phone for the player. The message
  // that the app sees is told by hand below.
  await expect.poll(() => sandbox.control('sendPush', push)).toEqual({ phones: 1 });
  const message = { id: '1', title: 'Hello', body: 'Come back', data: { open_app: '1', screen: 'settings' } };
  await phone.tell('FirebaseMessaging', 'notificationReceived', { notification: message });
  await expect.poll(() => phone.callsOf('LocalNotifications.schedule')).toHaveLength(1);
  // The tap hands back the notification that the app scheduled, not `message`, so what the app has
  // put into it must be enough to open the settings.
  const [notification] = phone.callsOf('LocalNotifications.schedule')[0]!.notifications as object[];
  await phone.tell('LocalNotifications', 'localNotificationActionPerformed', {
    actionId: 'tap',
    notification,
  });
  await expect(page.getByRole('heading', { name: 'Settings' })).toBeVisible();

  const goBack = () => phone.tell('App', 'backButton', { canGoBack: false });
  await goBack();
  await expect(page).toHaveURL(/tournament\?/);
  await goBack();
  await expect(page).toHaveURL(/home$/);
  await goBack();
  await expect.poll(() => phone.callsOf('App.minimizeApp')).toHaveLength(1);

  // A new start has no link and no listeners, but the maps behind `Preferences` and
  // `SecureStorage` belong to the phone and keep their content. The player is greeted without
  // signing in again.
  await phone.startApp();
  await expect(page.getByRole('heading', { name: 'Hey Kabir!' })).toBeVisible();
  await sandbox.control('openTwist', { bots: 2, entryFee: 21 });
  await key(page, /Live tournaments/).click();
  await key(page, /^QUICK/).click();
  await expect(key(page, 'Join for ₹21')).toBeVisible();
  const offline = page.getByText('No internet connection found');
  await phone.tell('Network', 'networkStatusChange', { connected: false, connectionType: 'none' });
  await expect(offline).toBeVisible();
  await phone.tell('Network', 'networkStatusChange', { connected: true, connectionType: 'wifi' });
  await expect(offline).toBeHidden();

  await sandbox.control('publishVersion', { version: 7, minVersion: 7 });
  await phone.tell('App', 'appStateChange', { isActive: false });
  await phone.tell('App', 'appStateChange', { isActive: true });
  await key(page, 'Download').click();
  // `install` never answers, but `NativeSide` records a call before it looks for an answer, so the
  // call can still be counted.
  await expect.poll(() => phone.callsOf('AppInstaller.install')).toHaveLength(1);
  expect(phone.faults).toEqual([]);
});

const PORTS = 'src/platform/device';

/** Packages from which the app has its plug-ins, and those that it registers itself. */
const PLUGINS = /^import \{([^}]+)\} from '[^.]|^const (\w+) = registerPlugin/gm;

/** "Preferences.get(", or "App.addListener('backButton'". */
const CALLS = /\b([A-Z]\w+)\.(\w+)\((?:'(\w+)')?/g;

/**
 * The names come from imports that are not relative and from `registerPlugin`.
 * `App.addListener('backButton'` then gives the plug-in `App`, the method `addListener` and the
 * event `backButton`, while a call such as `Object.entries(` drops out, as nothing imports
 * `Object`.
 */
function pluginCallsIn(code: string) {
  const names = [...code.matchAll(PLUGINS)].flatMap(([, some, one]) => (some ?? one ?? '').split(/\W+/));
  return [...code.matchAll(CALLS)]
    .map(([call, plugin = '', method = '', event = '']) => ({ call, plugin, method, event }))
    .filter(({ plugin }) => names.includes(plugin));
}

test('the installed plug-ins have every method and event that the app asks for', () => {
  const calls = readdirSync(PORTS).flatMap((file) => pluginCallsIn(readFileSync(`${PORTS}/${file}`, 'utf8')));
  const missing = calls.filter(({ plugin, method, event }) => {
    const installed = installedPlugins.find(({ name }) => name === plugin);
    const hasMethod = installed?.methods.some(({ name }) => name === method);
    // Having `addListener` says nothing about the event, so its name must also stand in double
    // quotes somewhere in the source of the package.
    return !hasMethod || (method === 'addListener' && !installed?.source.includes(`"${event}"`));
  });
  // These are in a script of the plug-in's own, over other methods. The journey above takes that way.
  expect(missing.filter(({ plugin }) => plugin !== 'SecureStorage')).toEqual([]);
});
