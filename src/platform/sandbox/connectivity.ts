/*
 * Hands on the setting `isOnline`, with true as its default.
 */
import type { ConnectivityPort } from '../connectivity.ts';
import { subscribeToSetting } from './phone.ts';

export const connectivity: ConnectivityPort = {
  subscribe: (listener) => subscribeToSetting('isOnline', true, listener),
};
