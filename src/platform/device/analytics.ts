import { FirebaseAnalytics } from '@capacitor-firebase/analytics';
import type { Attributes } from '../monitoring.ts';

/** The service drops an event whose name is longer or has other signs, and cuts no value by itself. */
const MAX_NAME_LENGTH = 40;
const MAX_VALUE_LENGTH = 100;
const MAX_USER_VALUE_LENGTH = 36;

const nameFor = (name: string) => name.replace(/\W/g, '_').slice(0, MAX_NAME_LENGTH);

const valueFor = (value: string | number | boolean) =>
  typeof value === 'number' ? value : String(value).slice(0, MAX_VALUE_LENGTH);

/** The plug-in loses all that comes after a null. */
const paramsFor = (properties: Attributes) =>
  Object.fromEntries(
    Object.entries(properties).flatMap(([name, value]) =>
      value === null || value === undefined ? [] : [[nameFor(name), valueFor(value)]],
    ),
  );

const USER_PROPERTIES = ['avatar', 'game', 'auth_provider', 'contestFinished'];

/** What the app's calls of its AnalyticsAPI mean to the service, by their method. */
export const analytics = {
  trackEvent: (name: string, properties: Attributes) =>
    FirebaseAnalytics.logEvent({ name: nameFor(name), params: paramsFor(properties) }),

  async setUser(userId: string, properties: Attributes): Promise<void> {
    await FirebaseAnalytics.setUserId({ userId });
    for (const key of USER_PROPERTIES) {
      const value = String(properties[key] ?? '').slice(0, MAX_USER_VALUE_LENGTH);
      await FirebaseAnalytics.setUserProperty({ key, value: value || null });
    }
  },

  recordScreen: (screenName: string) => FirebaseAnalytics.setCurrentScreen({ screenName }),
  trackAppOpened: () => FirebaseAnalytics.logEvent({ name: 'app_open' }),
  handleLogin: (method: string) => FirebaseAnalytics.logEvent({ name: 'login', params: { method } }),
};
