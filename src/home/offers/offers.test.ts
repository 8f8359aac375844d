/*
 * Checks the offers table by itself, without providers or a server. A set of facts under which
 * most offers hold is the starting point, and each case changes one fact and names the offers that
 * must vanish. The last test checks the amounts that the offers show.
 */
import { expect, test } from 'vitest';
import { CarouselDeal, HomeCarouselData, IncentiveType } from '../../models/carousel.ts';
import { DailyLoginRewardDesc } from '../../rewards/dailyRewards.ts';
import { fromRupees, NO_MONEY } from '../../value/paise.ts';
import { type OfferFacts, offers } from './offers.ts';

/**
 * The cashback of 100 and the maximum of 500 differ on purpose for the check of figures: a mix-up
 * of the two would show there.
 */
const deal = CarouselDeal({
  id: 'deal-1',
  type: 'deposit_deal',
  name: 'firstForFirstDeposit',
  bonus: {
    originalPercentage: 10,
    increasedPercentage: 10,
    originalCashbackAmount: fromRupees(100),
    increasedCashbackAmount: fromRupees(100),
    maxCashbackAmount: fromRupees(500),
  },
  amount: { minDeposit: fromRupees(100), maxDeposit: fromRupees(5000) },
});
/**
 * Only the deposit deal gets a deal, just as the other kinds carry none.
 */
const item = (type: IncentiveType) => HomeCarouselData({ type, ...(type === 'depositDeal' && { deal }) });

/**
 * The theme is a single value, so of the three promotions only weekendBonanza can hold with these
 * facts.
 */
const everything: OfferFacts = {
  isOn: () => true,
  theme: 'weekendBonanza',
  winnings: fromRupees(1240),
  bonus: fromRupees(35.5),
  friend: fromRupees(100),
  reward: DailyLoginRewardDesc({ day: 1, type: 'rmg_rupees', data: { rmg_rupees: 20 } }),
};

/**
 * The result follows the order of IncentiveType.members, which is why the expected lists are in
 * that order. Kinds without a row in the table give undefined and drop out.
 */
const shown = (facts: Partial<OfferFacts>) =>
  IncentiveType.members.filter((type) => offers[type]?.holds({ ...everything, ...facts }, item(type)));

/**
 * Starts from the full list, so a case states only what disappears and the order stays right.
 */
const without = (...types: IncentiveType[]) => shown({}).filter((type) => !types.includes(type));
/**
 * Switches off one key and leaves the others on: off('enable_bgmi') gives false for that key and
 * true for 'enable_referrals'.
 */
const off = (key: string) => (asked: string) => asked !== key;

test('an offer is shown while there is something behind it', () => {
  expect(shown({})).toEqual([
    'referral',
    'depositDeal',
    'withdrawalNudge',
    'dailyLoginReward',
    'guaranteedContest',
    'bonusExpiry',
    'parallelContests',
    'weekendBonanza',
  ]);
  // An item of the right type is not enough: without its deal there would be no bonus to read a
  // figure from.
  expect(offers.depositDeal?.holds(everything, HomeCarouselData({ type: 'depositDeal' }))).toBe(false);
});

test.each<[string, Partial<OfferFacts>, readonly IncentiveType[]]>([
  ['no winnings', { winnings: NO_MONEY }, without('withdrawalNudge')],
  ['no bonus', { bonus: NO_MONEY }, without('bonusExpiry')],
  ['a reward that was collected', { reward: undefined }, without('dailyLoginReward')],
  ['no promotion', { theme: 'defaultTheme' }, without('weekendBonanza')],
  ['no referrals', { isOn: off('enable_referrals') }, without('referral')],
  [
    'no contests',
    { isOn: off('enable_bgmi') },
    without('guaranteedContest', 'bonusExpiry', 'parallelContests', 'weekendBonanza'),
  ],
])('%s', (_, facts, expected) => {
  expect(shown(facts)).toEqual(expected);
});

test('only a deal brings its own figures', () => {
  const figures = shown({}).map((type) => offers[type]?.figure?.(everything, item(type))?.amount);
  // In the order of the first test: friend 100, deal 500, winnings 1240, reward 20, bonus 35.5.
  // The deal gives its maximum because its percentage is 10, not 0. The undefined entries are
  // offers without a figure, and the && keeps them from being converted.
  expect(figures).toEqual(
    [100, 500, 1240, 20, undefined, 35.5, undefined, undefined].map((rupees) => rupees && fromRupees(rupees)),
  );
});
