/*
 * Pins down how strictly `HomeCarouselData` reads an offer: an unfamiliar type is tolerated, an
 * unfamiliar deal name is not.
 */
import { expect, test } from 'vitest';
import { HomeCarouselData } from './carousel.ts';

// `bonus_expiry` becomes `unknown` because the server's spelling of this one type is
// `bonusExpiry`.
test.each([
  ['bonusExpiry', 'bonusExpiry'],
  ['bonus_expiry', 'unknown'],
  [undefined, 'unknown'],
  ['deposit_deal', 'depositDeal'],
])('an offer of the type %s is read as %s', (type, read) => {
  expect(HomeCarouselData.read({ type, data: null, deal: null }).type).toBe(read);
});

test('a deal that nobody knows fails as a whole', () => {
  const bonus = {
    originalPercentage: 5,
    increasedPercentage: 5,
    originalCashbackAmount: 5,
    increasedCashbackAmount: 5,
    maxCashbackAmount: 5,
  };
  // Called without a name it builds a deal whose name is missing, which fails with another message
  // than an unsupported name.
  const deal = (name?: string) => ({
    type: 'deposit_deal',
    deal: { id: '1', type: 'x', name, bonus, amount: { minDeposit: 1, maxDeposit: 2 } },
  });
  expect(HomeCarouselData.read(deal('first_for_first_deposit')).deal?.name).toBe('firstForFirstDeposit');
  expect(() => HomeCarouselData.read(deal('third'))).toThrow('`third` is not one of the supported values: ');
  expect(() => HomeCarouselData.read(deal())).toThrow('A value must be provided. Supported values: ');
});
