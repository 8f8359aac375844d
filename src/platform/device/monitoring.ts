import type { MonitoringPort } from '../monitoring.ts';

const plugins = async () => {
  const [{ datadogRum }, { datadogLogs }] = await Promise.all([
    import('@datadog/browser-rum'),
    import('@datadog/browser-logs'),
  ]);
  return { datadogRum, datadogLogs };
};

type Plugins = Awaited<ReturnType<typeof plugins>>;

/** Both are given when the app is built. Without them there is no service to join. */
const { VITE_MONITORING_TOKEN: clientToken, VITE_MONITORING_APP: applicationId } = import.meta.env;

/** An address may hold the code of a private tournament. */
const withoutQuery = (address: string): string => address.replace(/[?#].*/s, '');

interface Report {
  readonly view: { url: string; referrer?: string };
  /** Of an error that nobody caught. */
  readonly error?: unknown;
}

const cleaned =
  (clean: (text: string) => string) =>
  ({ view, error }: Report): true => {
    view.url = withoutQuery(view.url);
    if (view.referrer) view.referrer = withoutQuery(view.referrer);
    const words = Object(error) as { message?: unknown; stack?: unknown };
    if (typeof words.message === 'string') words.message = clean(words.message);
    if (typeof words.stack === 'string') words.stack = clean(words.stack);
    return true;
  };

let joined: Plugins | undefined;

export const monitoring: MonitoringPort = {
  async attach(clean) {
    if (!clientToken) return { rum: false, logs: false };
    const { datadogRum, datadogLogs } = await plugins();
    const common = { clientToken, service: 'tarvelin', sessionSampleRate: 100, beforeSend: cleaned(clean) };
    datadogLogs.init({ ...common, forwardErrorsToLogs: false });
    // It would name a tap after what is written there, such as the name of a contact, and tell of each file that the app
    // loads. The app reports its own.
    const manually = { trackViewsManually: true, trackUserInteractions: false, trackResources: false };
    if (applicationId) datadogRum.init({ ...common, applicationId, ...manually });
    joined = { datadogRum, datadogLogs };
    return { rum: Boolean(applicationId), logs: true };
  },
  log: (level, message, stack, atMs) =>
    joined?.datadogLogs.logger.log(message, { stack, date: atMs }, level === 'warning' ? 'warn' : level),
  rum: {
    startView: (name) => joined?.datadogRum.startView(name),
    addTiming: (name) => joined?.datadogRum.addTiming(name),
    addAction: (name, attributes) => joined?.datadogRum.addAction(name, { ...attributes }),
    addError: (error, attributes) => joined?.datadogRum.addError(error, { ...attributes }),
    startResource: (key, attributes) =>
      joined?.datadogRum.startResource(key, { resourceKey: key, method: 'GET', context: { ...attributes } }),
    stopResource: (key) =>
      joined?.datadogRum.stopResource(key, { resourceKey: key, statusCode: 200, type: 'other' }),
    stopResourceWithError: (key, error) =>
      joined?.datadogRum.stopResource(key, {
        resourceKey: key,
        type: 'other',
        context: { error: String(error) },
      }),
    addDuration: (key, { context, ...times }) =>
      joined?.datadogRum.addDurationVital(key, { ...times, context: { ...context } }),
    setUser: ({ extra, ...user }) => joined?.datadogRum.setUser({ ...extra, ...user }),
  },
};
