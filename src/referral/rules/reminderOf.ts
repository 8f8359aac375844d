import { HOUR_MS } from '../../value/moment.ts';
import type { UserReferralV2 } from '../referrals.ts';

/** What ends a friend's row: nothing, the bell that reminds them, or the whole hours until there is one again. */
type ReminderPlace =
  { readonly kind: 'none' } | { readonly kind: 'bell' } | { readonly kind: 'hours'; readonly hours: number };

export function reminderOf(
  { nextNudgeState, nudgeAvailableFrom }: Pick<UserReferralV2, 'nextNudgeState' | 'nudgeAvailableFrom'>,
  now: number,
): ReminderPlace {
  if (nextNudgeState === null || nextNudgeState === 'unknown') return { kind: 'none' };
  const left = (nudgeAvailableFrom?.epochMilliseconds ?? now) - now;
  return left > 0 ? { kind: 'hours', hours: Math.max(1, Math.floor(left / HOUR_MS)) } : { kind: 'bell' };
}
