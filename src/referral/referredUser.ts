import { stateProvider } from '../container/providers.ts';
import { type StateOf, state } from '../value/states.ts';

type ReferralStatus = 'valid' | 'invalid' | 'unknown';

/** Who invited this person, by the code that was entered. */
export const ReferredUser = state('ReferredUser', {
  referralCode: '',
  referredUser: '',
  referredUserID: '',
  enableReferral: false,
  status: 'unknown' as ReferralStatus,
});
export type ReferredUser = StateOf<typeof ReferredUser>;

/** The invitation that is still to be taken up. Replaced whole, never changed in place. */
export const referredUserStateProvider = stateProvider('referredUserStateProvider', () => ReferredUser(), {
  keepAlive: true,
  belongsTo: 'phone',
});
