import { FingerprintClientError, type FingerprintPort } from '../fingerprint.ts';
import { answerAs, setting } from './phone.ts';

const answer = async <T>(make: () => T | Promise<T>): Promise<T> => {
  try {
    return await answerAs('fingerprint', make);
  } catch (error) {
    throw new FingerprintClientError(String(error));
  }
};

let requests = 0;

/** The setting "fingerprint" is what this phone is recognised by. */
export const fingerprint: FingerprintPort = {
  init: () => answer(() => {}),
  get: () =>
    answer(async () => {
      requests += 1;
      return { visitorId: await setting('fingerprint', 'sandbox-phone'), requestId: `request-${requests}` };
    }),
};
