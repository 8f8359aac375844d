import type { GyroscopePort } from '../gyroscope.ts';
import { answerAs, onPhoneEvent } from './phone.ts';

/** With a fault set for "gyroscope", the phone has none. */
export const gyroscope: GyroscopePort = {
  subscribe(listener, onMissing) {
    answerAs('gyroscope', () => {}).catch(onMissing);
    return onPhoneEvent('turn', listener);
  },
};
