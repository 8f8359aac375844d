import { futureProvider, provider } from '../../container/providers.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { androidUtilsApiProvider } from '../../services/phone/native.ts';
import { within } from '../../value/wait.ts';

/** The first screen waits for the answer. */
const ANSWER_WITHIN_MS = 3000;

/** If the device cannot tell, it counts as a phone. */
const askedProvider = futureProvider(
  'isTabletAskedProvider',
  async (ref) => {
    try {
      const answer = ref.read(androidUtilsApiProvider).isTablet();
      return await within(ANSWER_WITHIN_MS, answer, () => new Error('The phone does not answer'));
    } catch (error) {
      reportFailure(ref, 'asking whether this is a tablet', error);
      return false;
    }
  },
  { keepAlive: true, belongsTo: 'phone' },
);

/** Undefined until the device has answered. False while the check is switched off. */
export const isTabletProvider = provider(
  'isTabletProvider',
  (ref): boolean | undefined =>
    ref.watch(remoteConfigServiceProvider, (config) => config.getBool('check_for_tabs'))
      ? ref.watch(askedProvider).data
      : false,
  { keepAlive: true, belongsTo: 'phone' },
);
