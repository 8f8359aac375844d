import { keyed, maybe, or, real, secret, text } from './kit/kinds.ts';
import { type RecordOf, record } from './kit/record.ts';
import { time } from './kit/time.ts';

export type RMGWalletData = RecordOf<typeof RMGWalletData>;
export const RMGWalletData = record('RMGWalletData', () => ({
  winnings: or(real, 0),
  bonus: or(real, 0),
  deposit: or(real, 0),
  earnings: or(real, 0),
  depositBonus: or(real, 0),
  bonusExpiresAt: maybe(time),
}));

export type RMGWallet = RecordOf<typeof RMGWallet>;
export const RMGWallet = record('RMGWallet', () => ({
  rmgRupees: or(real, 0),
  panNumber: secret(maybe(text)),
  totalCreatorEarnings: or(real, 0),
  walletData: keyed('rmgWallet', or(RMGWalletData, {})),
}));
