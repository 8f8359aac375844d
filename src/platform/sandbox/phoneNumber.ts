import type { PhoneNumberPort } from '../phoneNumber.ts';
import { answerAs, onPhoneEvent, setting } from './phone.ts';

/** The setting "phoneNumberHint" is the number that gets picked; without it the offer is declined. */
export const phoneNumber: PhoneNumberPort = {
  pick: () => answerAs('phoneNumber', () => setting<string | undefined>('phoneNumberHint', undefined)),
  onMessage: (listener) => onPhoneEvent('sms', listener),
};
