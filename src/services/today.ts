import { provider, streamProvider } from '../container/providers.ts';
import { clockOffsetProvider, readServerNow } from './clock.ts';
import { onReturn } from './onReturn.ts';

const daysProvider = streamProvider<string>(
  'daysProvider',
  (ref) => {
    ref.watch(clockOffsetProvider);
    return (next) => {
      let midnight: ReturnType<typeof setTimeout> | undefined;
      const look = () => {
        const now = Temporal.Instant.fromEpochMilliseconds(readServerNow(ref)).toZonedDateTimeISO(
          'Asia/Kolkata',
        );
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

/**
 * The date in India, where the server's days begin and end. What tells of today says `{ staleWith: indianDayProvider }`,
 * or watches it.
 */
export const indianDayProvider = provider('indianDayProvider', (ref) => ref.watch(daysProvider).data, {
  belongsTo: 'phone',
});
