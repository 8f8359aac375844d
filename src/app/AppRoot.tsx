import { useProvider } from '../container/react.ts';
import { packageInfoProvider } from '../services/appInfo.ts';
import { useServerTime } from '../services/clock.ts';
import { remoteConfigServiceProvider } from '../services/config.ts';

const clock = new Intl.DateTimeFormat('en-IN', { timeStyle: 'medium', timeZone: 'Asia/Kolkata' });

export function AppRoot() {
  const { appName, version } = useProvider(packageInfoProvider);
  const hasTwist = useProvider(remoteConfigServiceProvider, (config) => config.getBool('enable_twist'));
  const time = useServerTime((now) => clock.format(now));
  return (
    <main>
      <h1>{appName}</h1>
      <p>Version {version}</p>
      <p>Twist is {hasTwist ? 'on' : 'off'}</p>
      <p>{time}</p>
    </main>
  );
}
