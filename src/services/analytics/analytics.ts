/*
 * Turns app events, button presses and user changes into calls to the native analytics, and sends
 * events and users to the monitoring too when remote config allows it. Every call runs through
 * attempt, which catches a failure and reports it under the given action. Event and button
 * properties have their strings redacted before they leave. The one lasting state is the build
 * number in the preferences, which tells an installation from an update.
 */
import { provider } from '../../container/providers.ts';
import type { Reader, Ref } from '../../container/ref.ts';
import type { TarvelinUser } from '../../models/user.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import { packageInfoProvider } from '../config/appInfo.ts';
import { remoteConfigServiceProvider } from '../config/config.ts';
import { errorReporterProvider } from '../log/errorReporter.ts';
import { redactSecrets } from '../log/redact.ts';
import { rumProvider } from '../log/rum.ts';
import { analyticsApiProvider } from '../phone/native.ts';
import { authTokenProvider } from '../session/authToken.ts';
import { preferencesServiceProvider } from '../storage/preferences.ts';
import {
  type AnalyticsButton,
  type AnalyticsEvent,
  buttonName,
  eventName,
  KEY_BUTTONS,
  KEY_EVENTS,
} from './analyticsNames.ts';

/** Kept after a sign-out, which is not a new installation. */
const PREVIOUS_BUILD = 'previous-build';

/** These services know a player by the id alone. */
const propertiesOf = (user: TarvelinUser): Attributes => ({
  avatar: user.rpmAvatarID ?? '',
  game: user.gameTitle?.name ?? '',
  auth_provider: 'dozid_auth',
  contestFinished: user.contestsFinished,
});

/**
 * Builds a new object and leaves the caller's as it was. Only strings directly in it are redacted;
 * other values, nested ones included, pass unchanged.
 */
const withoutSecrets = (properties: Attributes): Attributes =>
  Object.fromEntries(
    Object.entries(properties).map(([name, value]) => [
      name,
      typeof value === 'string' ? redactSecrets(value) : value,
    ]),
  );

/** Callers do not wait for these. They never throw; a failure of the native side is reported once. */
const createAnalytics = (ref: Ref) => {
  // The work is called inside the try, so a direct throw and a rejected promise end in the same
  // report, and the returned promise still resolves.
  const attempt = async (action: string, work: () => unknown) => {
    try {
      await work();
    } catch (error) {
      ref.read(errorReporterProvider).reportFailure(action, error);
    }
  };
  // Read at each call, within attempt, so a failure to get the service is reported as well.
  const api = () => ref.read(analyticsApiProvider);
  // The setting is asked each time, so a change in remote config counts from the next call on.
  const rum = () =>
    ref.read(remoteConfigServiceProvider).getBool('enable_data_dog') ? ref.read(rumProvider) : undefined;

  const trackEvent = (event: AnalyticsEvent, given: Attributes = {}): void => {
    attempt('tracking event via platform channel', () => {
      const properties = withoutSecrets(given);
      rum()?.addAction(eventName(event), properties);
      // The promise has to be returned: attempt can only catch a later failure of the native side
      // if it awaits it.
      return api().trackEvent(eventName(event), properties, KEY_EVENTS.has(event));
    });
  };

  return {
    trackEvent,

    trackButton(button: AnalyticsButton, properties: Attributes = {}): void {
      attempt('tracking button event via platform channel', () =>
        api().trackEvent(buttonName(button), withoutSecrets(properties), KEY_BUTTONS.has(button)),
      );
    },

    setUser(user: TarvelinUser): void {
      attempt('setting user via platform channel', () =>
        api().setUser(user.id, propertiesOf(user), ref.read(remoteConfigServiceProvider).getAll()),
      );
      // A separate attempt, so the monitoring learns of the user even if the native call fails.
      // Because of this, setUser must be called on the service object, not detached from it.
      this.setMonitoredUser(user);
    },

    setMonitoredUser(user: TarvelinUser): void {
      attempt('setting user via RUM', () => rum()?.setUser({ id: user.id, extra: propertiesOf(user) }));
    },

    /** The user is identified when loaded; after that only changes of the public profile are sent. */
    userChanged(previous: TarvelinUser | null, next: TarvelinUser | null): void {
      // A null on either side is a sign-in or sign-out, not a change of profile.
      if (!previous || !next || ref.read(authTokenProvider) === '') return;
      const isSame =
        previous.gameTitle?.name === next.gameTitle?.name && previous.rpmAvatarID === next.rpmAvatarID;
      if (!isSame) this.setUser(next);
    },

    trackInstallOrUpdate(): Promise<void> {
      return attempt('tracking install/update', async () => {
        const preferences = ref.read(preferencesServiceProvider);
        const previous = preferences.getString(PREVIOUS_BUILD);
        const build = ref.read(packageInfoProvider).buildNumber;
        // The old number must be read before it is overwritten below. Going from '41' to '42'
        // sends { 'previous-build': '41', build: '42' }; the storage key is also the property's
        // name, so changing it changes both.
        if (previous === undefined) trackEvent('appInstalled', { build });
        else if (previous !== build) trackEvent('appUpdated', { [PREVIOUS_BUILD]: previous, build });
        // trackEvent handles its own failures, so the build is noted even if the event did not get
        // through, and the event is not tried again at the next start.
        await preferences.set(PREVIOUS_BUILD, build);
      });
    },

    trackAppOpened(): void {
      attempt('tracking app open via platform channel', () => api().trackAppOpened());
    },

    handleLogin(method: 'phone'): void {
      attempt('handling login via platform channel', () => api().handleLogin(method));
    },

    /** For pages that are pushed. */
    reportScreen(name: string): void {
      attempt('setting current screen via platform channel', () => api().recordScreen(name, null));
    },
  };
};

export const analyticsServiceProvider = provider('analyticsServiceProvider', createAnalytics, {
  keepAlive: true,
  belongsTo: 'phone',
});

/**
 * Spares callers that hold only a Reader from getting the service themselves.
 */
export const trackEvent = (ref: Reader, event: AnalyticsEvent, properties?: Attributes): void =>
  ref.read(analyticsServiceProvider).trackEvent(event, properties);
