import { Notifier } from '../container/notifier.ts';
import { notifierProvider } from '../container/providers.ts';
import type { TarvelinUser } from '../models/user.ts';
import type { ReferredUser } from '../services/referredUser.ts';
import { type StateOf, state } from '../value/states.ts';
import type { Texts } from './addresses.ts';

/** The page that a link, or a refusal of this device, wants to see opened. */
export const DeepLinkRoute = state('DeepLinkRoute', {
  route: '',
  params: {} as Texts,
  queryParams: {} as Texts,
});
export type DeepLinkRoute = StateOf<typeof DeepLinkRoute>;

/** What decides on the first screen. */
export const AppData = state('AppData', {
  currUser: null as TarvelinUser | null,
  referredUser: null as ReferredUser | null,
  initialRoute: null as DeepLinkRoute | null,
});
export type AppData = StateOf<typeof AppData>;

/** Null until everything has been loaded once. */
export class AppDataLoaderNotifier extends Notifier<AppData | null> {
  build(): AppData | null {
    return null;
  }
}

export const appDataLoaderNotifierProvider = notifierProvider(
  'appDataLoaderNotifierProvider',
  AppDataLoaderNotifier,
  { keepAlive: true },
);
