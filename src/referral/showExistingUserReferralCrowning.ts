import { stateProvider } from '../container/providers.ts';

/** Whether players who had an account before are told of the reward as well. */
export const showExistingUserReferralCrowningProvider = stateProvider(
  'showExistingUserReferralCrowningProvider',
  () => false,
  { keepAlive: true },
);
