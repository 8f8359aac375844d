import type { ConnectivityPort } from '../connectivity.ts';
import { followSetting } from './phone.ts';

export const connectivity: ConnectivityPort = {
  follow: (tell) => followSetting('isOnline', true, tell),
};
