import type { GyroscopePort } from '../gyroscope.ts';
import { answerAs, onPhoneEvent } from './phone.ts';

/** A phone whose "gyroscope" is told to fail has none. */
export const gyroscope: GyroscopePort = {
  subscribe(listener, onMissing) {
    answerAs('gyroscope', () => {}).catch(onMissing);
    return onPhoneEvent('turn', listener);
  },
};
