import type { RMGWalletData } from '../../models/wallet.ts';
import { add, type Paise } from '../../value/paise.ts';

type Balances = Pick<RMGWalletData, 'deposit' | 'depositBonus' | 'winnings' | 'bonus'>;

/** What pays any entry fee in full. Bonus pays a part of some, and earnings can only be withdrawn. */
export const cashOf = ({ deposit, depositBonus, winnings }: Balances): Paise =>
  add(deposit, depositBonus, winnings);

/** All that can go into an entry fee. */
export const cashAndBonusOf = (balances: Balances): Paise => add(cashOf(balances), balances.bonus);
