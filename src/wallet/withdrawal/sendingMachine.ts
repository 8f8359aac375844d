import type { MIMO } from '../../models/wallet.ts';
import { NO_MONEY } from '../../value/paise.ts';
import { holds, type StateOf, state, type UnionOf, union } from '../../value/states.ts';

/** How long a withdrawal that nobody has seen may still turn up. */
const PATIENCE = 10_000;

/** Where the money comes from. */
export type WalletType = 'winnings' | 'earnings';

export type WithdrawalRequest = StateOf<typeof WithdrawalRequest>;
export const WithdrawalRequest = state(
  'WithdrawalRequest',
  { amount: NO_MONEY, upi: '', upiName: '', walletType: 'winnings' as WalletType },
  ['upi', 'upiName'],
);

/** The player's withdrawals as they are known. */
export interface Known {
  readonly withdrawalsToday: number;
  readonly recent: readonly MIMO[];
}

/** What was known when it was sent: whatever is more than this has come of it. */
interface Sent {
  readonly request: WithdrawalRequest;
  readonly before: Known;
}

export type WithdrawalSending = UnionOf<typeof WithdrawalSending>;
/** One withdrawal on its way to the server. */
export const WithdrawalSending = union('WithdrawalSending', {
  /** `lostAfter`: what was known before one whose answer got lost, and which nobody has seen since. */
  idle: holds<{ lostAfter?: Known | undefined }>(),
  /** `isAfterLost`: the one before it never turned up, and may have been taken since. */
  sending: holds<Sent & { isAfterLost: boolean }>(),
  /** The answer got lost. `missingSince`: when it was first looked for in vain. */
  checking: holds<Sent & { missingSince?: number | undefined }>(),
  /** The payout is missing when its record could not be read. */
  booked: holds<{ payout?: MIMO | undefined }>(),
  /** Nothing was taken. `reason`: what the server says of it, if anything. */
  refused: holds<{
    request: WithdrawalRequest;
    reason?: string | undefined;
    lostAfter?: Known | undefined;
  }>(),
});

export type SendingEvent =
  | ({ readonly kind: 'confirmed' } & Sent)
  | { readonly kind: 'accepted'; readonly recent?: readonly MIMO[] | undefined }
  | { readonly kind: 'refused'; readonly reason?: string }
  | { readonly kind: 'lost' }
  /** `asked`: when the reading began. */
  | ({ readonly kind: 'read'; readonly asked: number } & Known)
  /** The player has seen how it ended, or changes something. */
  | { readonly kind: 'seen' };

export const isUnderWay = ({ kind }: WithdrawalSending): boolean => kind === 'sending' || kind === 'checking';

/** An older one may come into the list when another record leaves it. */
const newPayout = (before: Known, recent: readonly MIMO[] = []): MIMO | undefined => {
  const latest = Math.max(...before.recent.map(({ createdAt }) => createdAt.epochMilliseconds));
  return recent.find(({ type, createdAt }) => type === 'withdrawal' && createdAt.epochMilliseconds > latest);
};

const lostBefore = (sending: WithdrawalSending) => ('lostAfter' in sending ? sending.lostAfter : undefined);

/** All rules of sending. It never goes from "checking" back to "sending": one request for each confirmation. */
export function next(sending: WithdrawalSending, event: SendingEvent): WithdrawalSending {
  switch (event.kind) {
    case 'confirmed': {
      if (isUnderWay(sending)) return sending;
      const { request, before } = event;
      const lostAfter = lostBefore(sending);
      return WithdrawalSending.sending({ request, before: lostAfter ?? before, isAfterLost: !!lostAfter });
    }
    case 'seen':
      if (isUnderWay(sending) || sending.kind === 'idle') return sending;
      return WithdrawalSending.idle({ lostAfter: lostBefore(sending) });
    case 'accepted':
      if (sending.kind !== 'sending') return sending;
      return WithdrawalSending.booked({ payout: newPayout(sending.before, event.recent) });
    case 'refused':
      if (sending.kind !== 'sending') return sending;
      return WithdrawalSending.refused({
        request: sending.request,
        reason: event.reason,
        lostAfter: sending.isAfterLost ? sending.before : undefined,
      });
    case 'lost': {
      if (sending.kind !== 'sending') return sending;
      const { request, before } = sending;
      return WithdrawalSending.checking({ request, before });
    }
    case 'read': {
      if (sending.kind !== 'checking' && sending.kind !== 'sending') return sending;
      const { request, before } = sending;
      const payout = newPayout(before, event.recent);
      if (payout || event.withdrawalsToday > before.withdrawalsToday)
        return WithdrawalSending.booked({ payout });
      if (sending.kind === 'sending') return sending;
      const { missingSince = event.asked } = sending;
      if (event.asked - missingSince >= PATIENCE)
        return WithdrawalSending.refused({ request, lostAfter: before });
      return WithdrawalSending.checking({ request, before, missingSince });
    }
  }
}
