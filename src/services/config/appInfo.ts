import { provider } from '../../container/providers.ts';
import type { PackageInfo } from '../../platform/device.ts';

const givenAtStart = <T>(name: string) =>
  provider<T>(
    name,
    () => {
      throw new Error(`The start-up gives ${name} its value`);
    },
    { keepAlive: true, belongsTo: 'phone' },
  );

export const packageInfoProvider = givenAtStart<PackageInfo>('packageInfoProvider');

/** Identifies this installation; sessions are bound to it. */
export const deviceIdProvider = givenAtStart<string>('deviceIdProvider');

/** Provided only inside the app itself; shared code checks it. */
export const engineTypeProvider = givenAtStart<'app'>('engineTypeProvider');
