/*
 * Calls methods of the phone's native side by name over one port, and turns each reply list into a
 * boolean or a thrown PlatformError. The API objects only pair a method name with an argument
 * list; `call` does the sending and checking for them. The providers hand them the platform's
 * port.
 */
import { provider } from '../../container/providers.ts';
import type { NativePort } from '../../platform/native.ts';
import { platformProvider } from '../../platform/platform.ts';
import type { ConfigValues } from '../../platform/remoteConfig.ts';

const PREFIX = 'dev.tarvelin.host.';

/** A call that the native side refused or did not answer. */
class PlatformError extends Error {
  override readonly name = 'PlatformError';
  constructor(
    readonly code: string,
    message: string | null,
    readonly details?: unknown,
  ) {
    // Without a message the code becomes the error's text, so a log line still says what went
    // wrong.
    super(message ?? code);
  }
}

/**
 * The length of the reply tells its meaning: no reply means that nobody answered on the channel,
 * several entries are an error as code, message and details, and a single one is the result. So
 * ['E1', 'bad', null] throws with code E1, and [true] gives true.
 */
async function call(native: NativePort, method: string, message: readonly unknown[] | null = null) {
  const channel = `${PREFIX}app.${method}`;
  const reply = await native.send(channel, message);
  if (!reply) {
    throw new PlatformError('channel-error', `Unable to establish connection on channel: "${channel}".`);
  }
  if (reply.length > 1) throw new PlatformError(String(reply[0]), reply[1] as string | null, reply[2]);
  // An empty list ends here too, since its first entry is undefined.
  if (reply[0] === null || reply[0] === undefined) {
    throw new PlatformError('null-error', 'Host platform returned null value for non-null return value.');
  }
  // Only the boolean true counts; another value, such as 1, gives false.
  return reply[0] === true;
}

/** Analytics that go through the native side. */
const createAnalyticsAPI = (native: NativePort) => ({
  trackEvent: (name: string, properties: Readonly<Record<string, unknown>>, isKeyEvent: boolean) =>
    call(native, 'AnalyticsAPI.trackEvent', [name, properties, isKeyEvent]),
  setUser: (userId: string, properties: Readonly<Record<string, unknown>>, config: ConfigValues) =>
    call(native, 'AnalyticsAPI.setUser', [userId, properties, config]),
  recordScreen: (name: string, args: Readonly<Record<string, unknown>> | null) =>
    call(native, 'AnalyticsAPI.recordScreen', [name, args]),
  trackAppOpened: () => call(native, 'AnalyticsAPI.trackAppOpened'),
  handleLogin: (method: string) => call(native, 'AnalyticsAPI.handleLogin', [method]),
});

export const createAndroidUtilsAPI = (native: NativePort) => ({
  isTablet: () => call(native, 'AndroidUtilsAPI.isTablet'),
  /** Ends the process and starts the app again. */
  restartApp: () => call(native, 'AndroidUtilsAPI.restartApp'),
});

export type AndroidUtilsAPI = ReturnType<typeof createAndroidUtilsAPI>;

export const analyticsApiProvider = provider(
  'analyticsApiProvider',
  (ref) => createAnalyticsAPI(ref.read(platformProvider).native),
  { keepAlive: true, belongsTo: 'phone' },
);

export const androidUtilsApiProvider = provider(
  'androidUtilsApiProvider',
  (ref) => createAndroidUtilsAPI(ref.read(platformProvider).native),
  { keepAlive: true, belongsTo: 'phone' },
);
