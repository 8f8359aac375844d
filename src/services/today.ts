import { provider, streamFamily } from '../container/providers.ts';
import { clockOffsetProvider, readServerNow } from './clock.ts';
import { onReturn } from './onReturn.ts';

const daysProvider = streamFamily<{ readonly zone?: string }, string>(
  'daysProvider',
  (ref, { zone }) => {
    ref.watch(clockOffsetProvider);
    return (next) => {
      let midnight: ReturnType<typeof setTimeout> | undefined;
      const look = () => {
        const here = zone ?? Temporal.Now.timeZoneId();
        const now = Temporal.Instant.fromEpochMilliseconds(readServerNow(ref)).toZonedDateTimeISO(here);
        next(now.toPlainDate().toString());
        clearTimeout(midnight);
        const end = now.startOfDay().add({ days: 1 });
        midnight = setTimeout(look, end.epochMilliseconds - now.epochMilliseconds);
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

/** The date where the player is. What tells of today says `{ staleWith: todayProvider }`, or watches it. */
export const todayProvider = provider('todayProvider', (ref) => ref.watch(daysProvider({})).data, {
  belongsTo: 'phone',
});

/** The date in India, where the server's days begin and end. */
export const indianDayProvider = provider(
  'indianDayProvider',
  (ref) => ref.watch(daysProvider({ zone: 'Asia/Kolkata' })).data,
  { belongsTo: 'phone' },
);
