import { Network } from '@capacitor/network';
import type { ConnectivityPort } from '../connectivity.ts';
import { listen } from './listen.ts';

export const connectivity: ConnectivityPort = {
  subscribe(listener) {
    let isSubscribed = true;
    Network.getStatus().then(({ connected }) => isSubscribed && listener(connected));
    const stop = listen(Network.addListener('networkStatusChange', ({ connected }) => listener(connected)));
    return () => {
      isSubscribed = false;
      stop();
    };
  },
};
