import { Network } from '@capacitor/network';
import type { ConnectivityPort } from '../connectivity.ts';
import { listen } from './listen.ts';

export const connectivity: ConnectivityPort = {
  follow(tell) {
    let isFollowed = true;
    Network.getStatus().then(({ connected }) => isFollowed && tell(connected));
    const stop = listen(Network.addListener('networkStatusChange', ({ connected }) => tell(connected)));
    return () => {
      isFollowed = false;
      stop();
    };
  },
};
