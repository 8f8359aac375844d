import { apiProvider } from '../api/client.ts';
import { logOut } from '../auth/session/logOut.ts';
import type { TarvelinUser } from '../models/user.ts';
import { platformProvider } from '../platform/platform.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { formatAmount } from '../ui/text/formatAmount.ts';
import type { Action } from '../user/actions/action.ts';
import { DeleteUser } from '../user/operations.ts';
import type { Paise } from '../value/paise.ts';
import { moneyHasMoved } from '../wallet/balance/moneyEpoch.ts';
import { clearUserKYC, updateUserProperties } from './operations.ts';

/** The balances to change. Others are left out. */
interface NewBalances {
  readonly user: TarvelinUser;
  readonly bonus?: Paise;
  readonly deposit?: Paise;
  readonly winnings?: Paise;
}

const WALLETS = ['bonus', 'deposit', 'winnings'] as const;

export const updateUser: Action<NewBalances> = {
  name: 'updateUserProperties',
  label: () => 'Update User',
  role: 'staff',
  asks(balances) {
    const changes = WALLETS.flatMap((wallet) => {
      const amount = balances[wallet];
      return amount === undefined ? [] : [`${wallet} to ₹${formatAmount(amount)}`];
    });
    return `Set ${changes.join(', ')}?`;
  },
  send: (container, { user, bonus: rmgBonus, deposit: rmgDeposit, winnings: rmgWinnings }) =>
    container.read(apiProvider).send(updateUserProperties, {
      userID: user.id,
      ...(rmgBonus !== undefined && { rmgBonus }),
      ...(rmgDeposit !== undefined && { rmgDeposit }),
      ...(rmgWinnings !== undefined && { rmgWinnings }),
    }),
  says: () => 'User Updated Successfully!',
  notDone: 'Error Updating User!',
  follow: moneyHasMoved,
};

export const clearKyc: Action<TarvelinUser> = {
  name: 'clearUserKYC',
  label: () => 'Clear User KYC',
  role: 'staff',
  asks: ({ username }) => `Clear the KYC of ${username}?`,
  send: (container, { id: userID }) => container.read(apiProvider).send(clearUserKYC, { userID }),
  says: () => 'Cleared successfully.',
  follow: moneyHasMoved,
};

export const deleteMe: Action<TarvelinUser> = {
  name: 'DeleteUser',
  label: () => 'Delete Me',
  asks: () =>
    'Are you sure you want to delete the currently logged in user? This will permanently delete all user records and log you out of the app.',
  async send(container, { id: userID }) {
    await container.read(apiProvider).send(DeleteUser, { userID });
  },
  async follow(container, _, outcome) {
    if (outcome !== 'done') return;
    await logOut(container);
    try {
      await container.read(platformProvider).temporaryFiles.clear();
    } catch (error) {
      reportFailure(container, 'deleting temporary files', error);
    }
  },
};
