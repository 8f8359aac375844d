import { provider, streamProvider } from '../../container/providers.ts';
import { endOfIndianDay, indianDayOf } from '../../value/indianDay.ts';
import { onReturn } from '../phone/onReturn.ts';
import { clockOffsetProvider, readServerNow } from './clock.ts';

const daysProvider = streamProvider<number>(
  'daysProvider',
  (ref) => {
    ref.watch(clockOffsetProvider);
    return (next) => {
      let midnight: ReturnType<typeof setTimeout> | undefined;
      const look = () => {
        const now = readServerNow(ref);
        next(indianDayOf(now));
        clearTimeout(midnight);
        midnight = setTimeout(look, endOfIndianDay(now) - now);
      };
      look();
      // Timers rest while the phone sleeps.
      const stop = onReturn(ref, look);
      return () => {
        clearTimeout(midnight);
        stop();
      };
    };
  },
  { belongsTo: 'phone' },
);

/**
 * The day in India, by which the server counts. A provider whose data is about today watches it or declares
 * `{ staleWith: indianDayProvider }`.
 */
export const indianDayProvider = provider('indianDayProvider', (ref) => ref.watch(daysProvider).data, {
  belongsTo: 'phone',
});
