import { useProvider } from '../container/react.ts';
import { remoteConfigServiceProvider } from '../services/config/config.ts';
import { fromRupees, type Paise } from '../value/paise.ts';

/** What an invited friend gets. */
export const useReferralReward = (): Paise =>
  useProvider(remoteConfigServiceProvider, (config) => fromRupees(config.getInt('referral_reward')));
