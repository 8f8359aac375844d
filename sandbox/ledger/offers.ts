import type { World } from '../world.ts';
import type { Payment } from './ledger.ts';
import { toPaise } from './money.ts';

/** Amounts that the add-cash screen offers. */
export const bundles = [
  { id: 'bundle-100', amount: 100, bonusCashBack: 0, recommended: false },
  { id: 'bundle-500', amount: 500, bonusCashBack: 0, recommended: true },
  { id: 'bundle-1000', amount: 1000, bonusCashBack: 50, recommended: false },
  { id: 'bundle-2000', amount: 2000, bonusCashBack: 150, recommended: false },
];

/** Gives back a share of somebody's first deposit. Percentages are percent here, amounts rupees. */
const firstDeposit = {
  id: 'deal-first',
  type: 'deposit_deal',
  name: 'first_for_first_deposit',
  bonus: {
    originalPercentage: 10,
    increasedPercentage: 10,
    originalCashbackAmount: 100,
    increasedCashbackAmount: 100,
    maxCashbackAmount: 100,
  },
  amount: { minDeposit: 100, maxDeposit: 5000 },
};

const secondDeposit = {
  id: 'deal-second',
  type: 'deposit_deal',
  name: 'first_for_second_deposit',
  bonus: { ...firstDeposit.bonus, originalPercentage: 5, increasedPercentage: 5 },
  amount: firstDeposit.amount,
};

/** The deal for a player's next deposit. `present`: a deposit that is being settled, and does not count as made. */
export function dealsFor({ ledger }: World, userID: string, present?: string) {
  const isFormer = ({ id, kind, state }: Payment) =>
    kind === 'deposit' && state === 'success' && id !== present;
  const made = ledger.payments(userID).filter(isFormer).length;
  return [firstDeposit, secondDeposit].slice(made, made + 1);
}

/** The bonus, in paise, that comes with a deposit. An offer is only valid for its own amount. */
export function cashBackOf(world: World, { id, userID, paise, data }: Payment): number {
  const { bundleID, dealIDs } = data;
  const bundle = bundles.find(({ id }) => id === bundleID);
  if (bundle) return toPaise(bundle.amount) === paise ? toPaise(bundle.bonusCashBack) : 0;
  const deal = Array.isArray(dealIDs) && dealsFor(world, userID, id).find((one) => dealIDs.includes(one.id));
  if (!deal || paise < toPaise(deal.amount.minDeposit) || paise > toPaise(deal.amount.maxDeposit)) return 0;
  const share = Math.round((paise * deal.bonus.increasedPercentage) / 100);
  return Math.min(share, toPaise(deal.bonus.maxCashbackAmount));
}
