import { wait } from '../../src/value/wait.ts';
import type { Account } from '../accounts/account.ts';
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import { pageOf } from '../pageOf.ts';
import type { Asked, Part, UserField } from '../part.ts';
import { Refusal } from '../refusal.ts';
import type { World } from '../world.ts';
import { type Outcome, orderDeposit, settleDeposit } from './deposits.ts';
import type { LedgerLine, Payment } from './ledger.ts';
import { toPaise, toRupees } from './money.ts';
import { bundles } from './offers.ts';
import { setBalances } from './setBalances.ts';
import { taxTaken, taxWaived, withdraw, withdrawalLimits, withdrawalsToday } from './withdrawals.ts';

/** A field that only the owner of the wallet may read. */
const own =
  (answer: (world: World, account: Account, args: Parameters<UserField>[1]) => unknown): UserField =>
  (account, args, { world, viewer }: Asked) => {
    if (account.id !== viewer.id) throw new Refusal('Only you can see your wallet');
    return answer(world, account, args);
  };

const sumOf = (lines: readonly LedgerLine[], ...types: string[]): number =>
  toRupees(lines.reduce((sum, { type, paise }) => sum + (types.includes(type) ? paise : 0), 0));

const asDeposit = ({ id, createdAt, paise, state, data }: Payment) => ({
  id,
  createdAt,
  rmgRupees: toRupees(paise),
  state,
  data,
});

/** Whether a payment is listed for its player. Unpaid and cancelled orders are not. */
const isUnderway = ({ kind, state }: Payment) =>
  kind === 'withdrawal' || (state !== 'created' && state !== 'cancelled');

export const ledgerPart: Part = {
  queries: {
    getDeposit: ({ id }, { world, viewer }) => {
      const deposit = world.ledger.payment(id);
      if (deposit?.kind !== 'deposit' || deposit.userID !== viewer.id)
        throw new Refusal('This payment does not exist');
      return asDeposit(deposit);
    },
    // Small amounts take longer, so that answers come in another order than the typed amounts.
    getTDSForAmount: async ({ amount }, { world }) => {
      await wait(Math.max(0, 400 - amount));
      return toRupees(taxTaken(world, toPaise(amount)));
    },
    primeWithdrawalLimits: () => withdrawalLimits.prime,
    dirtyWithdrawalLimits: () => withdrawalLimits.dirty,
    nonPrimeWithdrawalLimits: () => withdrawalLimits.non_prime,
  },
  mutations: {
    createJuspayOrder: ({ opts }, { world, viewer }) => orderDeposit(world, viewer.id, opts),
    // The app sends this after a cancelled payment too, so it decides nothing.
    startPollingJuspayOrderStatus: () => true,
    createWithdrawalWithUPI: (args, { world, viewer }) => {
      withdraw(world, viewer, args);
      return true;
    },
  },
  userFields: {
    // Earnings are not part of it: they can be withdrawn, but pay no fees.
    rmgRupees: own(({ ledger }, { id }) => {
      const { earnings, ...playable } = ledger.balances(id);
      return toRupees(Object.values(playable).reduce((sum, paise) => sum + paise, 0));
    }),
    rmgWallet: own(({ ledger }, { id }) => {
      const { bonus, deposit, deposit_bonus, winnings, earnings } = ledger.balances(id);
      return {
        bonus: toRupees(bonus),
        deposit: toRupees(deposit),
        depositBonus: toRupees(deposit_bonus),
        winnings: toRupees(winnings),
        earnings: toRupees(earnings),
        bonusExpiresAt: ledger.bonusExpiry(id),
      };
    }),
    totalCreatorEarnings: own(({ ledger }, { id }) => sumOf(ledger.lines(id), 'tournament_revenue_share')),
    totalEarnings: ({ id }, _, { world }) => sumOf(world.ledger.lines(id), 'tournament_revenue_share'),
    totalTDSWaived: own((world, { id }) => toRupees(taxWaived(world, id))),
    withdrawalsToday: own((world, { id }) => withdrawalsToday(world, id)),
    bundles: own(() => bundles),
    recentMIMOs: own(({ ledger }, { id }) =>
      ledger
        .payments(id)
        .filter(isUnderway)
        .slice(0, 3)
        .map(({ kind, state, ...payment }) => ({
          ...asDeposit({ kind, state, ...payment }),
          type: kind,
          status: state === 'pending' ? 'processing' : state,
        })),
    ),
    rmgWalletTransactions: own(({ ledger }, { id }, { page, walletTypes }) => {
      const states = new Map(ledger.payments(id).map((payment) => [payment.id, payment.state]));
      const lines = ledger.lines(id).filter(({ wallet }) => !walletTypes || walletTypes.includes(wallet));
      const { edges, pageInfo } = pageOf(lines, page);
      const asTransaction = ({ id, at, paise, type, wallet, data }: LedgerLine) => ({
        id,
        createdAt: at,
        rmgRupees: toRupees(paise),
        type,
        walletType: wallet,
        data,
        status: states.get(String(data.withdrawalID ?? data.depositID)),
      });
      return { pageInfo, edges: edges.map(({ node, cursor }) => ({ cursor, node: asTransaction(node) })) };
    }),
    getDeposits: own(({ ledger }, { id }, { page }) => {
      const deposits = ledger.payments(id).filter(({ kind }) => kind === 'deposit');
      return pageOf(deposits.map(asDeposit), page);
    }),
  },
  commands: {
    /** { phone, winnings: 800, deposit: 0 }: brings the named wallets to these amounts. */
    setBalances: ({ phone, ...rupees }, world) =>
      setBalances(world, accountWithPhone(world, phone).id, rupees),
    /**
     * { phone or depositID, outcome: "paid" | "refused" | "pending" | "cancelled", seconds?, creditSeconds? }: what
     * becomes of somebody's last order, or of a certain one.
     */
    settleDeposit: ({ phone, depositID, ...outcome }, world) => {
      const deposit = depositID
        ? world.ledger.payment(String(depositID))
        : world.ledger.payments(accountWithPhone(world, phone).id).find(({ kind }) => kind === 'deposit');
      if (deposit?.kind !== 'deposit') throw new Error('There is no such order');
      settleDeposit(world, deposit, outcome as unknown as Outcome);
    },
    /** { phone }: what a test needs to see whole: the lines of somebody's ledger, newest first. */
    readLedger: ({ phone }, world) => world.ledger.lines(accountWithPhone(world, phone).id),
  },
};
