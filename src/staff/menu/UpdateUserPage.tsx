import { useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { ActionKey } from '../../user/actions/ActionKey.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { fromRupees, type Paise, toRupees } from '../../value/paise.ts';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import { updateUser } from '../accountActions.ts';
import css from './tool.module.css';

const WALLETS = [
  ['bonus', 'Bonus'],
  ['deposit', 'Deposit'],
  ['winnings', 'Winnings'],
] as const;

type Wallet = (typeof WALLETS)[number][0];

/** Undefined when the text is no amount. */
function readAmount(typed: string | undefined): Paise | undefined {
  const rupees = Number(typed);
  return typed?.trim() && rupees >= 0 ? fromRupees(rupees) : undefined;
}

/** Shows the balances. Only changed ones are sent. */
export function UpdateUserPage() {
  const container = useContainer();
  const user = useProvider(currentUserStateNotifierProvider);
  const balances = useProvider(walletStateNotifierProvider, ({ data }) => data?.walletData);
  const [typed, setTyped] = useState<Partial<Record<Wallet, string>>>({});
  const changed = WALLETS.flatMap(([wallet]) => {
    const amount = readAmount(typed[wallet]);
    const isNew = amount !== undefined && balances && toRupees(amount) !== toRupees(balances[wallet]);
    return isNew ? [[wallet, amount] as const] : [];
  });
  const subject = user && changed.length > 0 ? { user, ...Object.fromEntries(changed) } : undefined;
  const showBalances = async () => {
    await container.settled(walletStateNotifierProvider).catch(() => {});
    setTyped({});
  };
  return (
    <div className={css.tool}>
      {WALLETS.map(([wallet, label]) => (
        <AppTextFormField
          key={wallet}
          label={label}
          keyboard="decimal"
          value={typed[wallet] ?? (balances ? `${toRupees(balances[wallet])}` : '')}
          onChange={(text) => setTyped({ ...typed, [wallet]: text })}
        />
      ))}
      <ActionKey action={updateUser} subject={subject} onDone={showBalances} />
    </div>
  );
}
