/*
 * Changes balances by booking differences, since the ledger has no stored balance to overwrite.
 */
import type { World } from '../world.ts';
import { type Wallet, wallets } from './ledger.ts';
import { toPaise } from './money.ts';

/** Brings the named wallets to these amounts of rupees. */
export function setBalances(
  { ledger }: World,
  userID: string,
  rupees: Readonly<Partial<Record<Wallet, unknown>>>,
): void {
  const balances = ledger.balances(userID);
  const change = (wallet: Wallet) => toPaise(Number(rupees[wallet])) - balances[wallet];
  // Zero is a valid target, so only null and undefined leave a wallet alone.
  const named = wallets.filter((wallet) => rupees[wallet] != null);
  ledger.book(
    userID,
    named.map((wallet) => ({ wallet, type: 'system_award', paise: change(wallet) })),
  );
}
