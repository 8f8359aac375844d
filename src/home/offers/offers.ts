import type { ContestThemeEnum } from '../../contests/contestSlots.ts';
import type { HomeCarouselData, IncentiveType } from '../../models/carousel.ts';
import { type PageTarget, pageTarget } from '../../navigation/openTarget.ts';
import type { DailyLoginRewardDesc } from '../../rewards/dailyRewards.ts';
import { amountOf, isBonusCash } from '../../rewards/rules/calendar.ts';
import type { ConfigKey } from '../../services/config/configDefaults.ts';
import type { TextKey } from '../../services/language/localization.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { NO_MONEY, type Paise } from '../../value/paise.ts';

/** What the offers depend on, beside the server's answer. */
export interface OfferFacts {
  readonly isOn: (key: ConfigKey) => boolean;
  /** The current promotion of contests. */
  readonly theme: ContestThemeEnum | undefined;
  readonly winnings: Paise;
  readonly bonus: Paise;
  /** The reward for inviting a friend. Undefined until it is known. */
  readonly friend: Paise | undefined;
  /** The daily reward that can be collected now. */
  readonly reward: DailyLoginRewardDesc | undefined;
}

/** The large figure on an offer. */
export interface Figure {
  /** The text of a banner around the figure. */
  readonly text: TextKey;
  readonly amount: Paise;
  /** The player gets this amount, and does not have it yet. */
  readonly isGain?: boolean;
  readonly isBonus?: boolean;
  /** The share of a deposit. `amount` is then the maximum. */
  readonly percent?: number;
}

interface Offer {
  readonly holds: (facts: OfferFacts, item: HomeCarouselData) => boolean;
  readonly target: (item: HomeCarouselData) => PageTarget;
  readonly picture: PictureName;
  readonly wall: 'violet' | 'green' | 'orange' | 'gold' | 'blue' | 'red' | 'night';
  /** The title, or the text beside a card's figure. */
  readonly name: TextKey;
  readonly figure?: (facts: OfferFacts, item: HomeCarouselData) => Figure | undefined;
  /** The text below a banner's title. */
  readonly more?: TextKey;
  readonly action: TextKey;
}

const days = () => pageTarget('home', {}, { scrollTo: 'days' });

const promotion = (theme: ContestThemeEnum, name: TextKey, look: Pick<Offer, 'picture' | 'wall'>): Offer => ({
  holds: (facts) => facts.isOn('enable_bgmi') && facts.theme === theme,
  target: () => pageTarget('home', {}, { scrollTo: 'special' }),
  name,
  action: 'play',
  ...look,
});

/**
 * One row for each kind of offer, shown as a banner at the top of home or as a card further down. Only deposit deals
 * bring their own figures. All others use the same source as the page behind the offer, so that both show the same
 * amount.
 */
export const offers: Readonly<Partial<Record<IncentiveType, Offer>>> = {
  depositDeal: {
    holds: (_, { deal }) => deal !== null,
    target: ({ deal }) => pageTarget('addCash', {}, deal ? { carouselDeal: deal } : undefined),
    picture: 'offers/mirror.webp',
    wall: 'violet',
    name: 'walletScreen.bonusCash',
    figure: (_, { deal }) => {
      const { increasedPercentage: percent, increasedCashbackAmount, maxCashbackAmount } = deal!.bonus;
      return percent === 0
        ? { text: 'offers.flatDeal', amount: increasedCashbackAmount, isGain: true }
        : { text: 'offers.deal', amount: maxCashbackAmount, isGain: true, percent };
    },
    action: 'walletScreen.addCash',
  },
  referral: {
    holds: ({ isOn }) => isOn('enable_referrals'),
    target: () => pageTarget('rewards'),
    picture: 'offers/friends.webp',
    wall: 'orange',
    name: 'offers.inviteFriend',
    figure: ({ friend }) =>
      friend === undefined ? undefined : { text: 'offers.friend', amount: friend, isGain: true },
    action: 'invite',
  },
  withdrawalNudge: {
    holds: ({ winnings }) => winnings > NO_MONEY,
    target: () => pageTarget('withdrawal'),
    picture: 'offers/winnings.webp',
    wall: 'green',
    name: 'walletScreen.winningsCash',
    figure: ({ winnings }) => ({ text: 'offers.winnings', amount: winnings }),
    action: 'walletScreen.withdrawCTA',
  },
  dailyLoginReward: {
    holds: ({ reward }) => reward !== undefined,
    target: () => pageTarget('dailyRewards'),
    picture: 'offers/reward.webp',
    wall: 'gold',
    name: 'offers.dailyReward',
    figure: ({ reward }) => ({
      text: 'dailyRewards.isHere',
      amount: amountOf(reward!),
      isGain: true,
      isBonus: isBonusCash(reward!),
    }),
    action: 'dailyRewards.collect',
  },
  guaranteedContest: {
    holds: ({ isOn }) => isOn('enable_bgmi'),
    target: () => pageTarget('contestMode', { type: 'guaranteed' }),
    picture: 'contest/guaranteed_mode.webp',
    wall: 'blue',
    name: 'contestModeList.guaranteed',
    more: 'contestModeList.guaranteedSubtitle',
    action: 'play',
  },
  bonusExpiry: {
    holds: ({ isOn, bonus }) => isOn('enable_bgmi') && bonus > NO_MONEY,
    target: days,
    picture: 'offers/expiry.webp',
    wall: 'red',
    name: 'offers.expiresSoon',
    figure: ({ bonus }) => ({ text: 'offers.expiry', amount: bonus, isBonus: true }),
    action: 'play',
  },
  parallelContests: {
    holds: ({ isOn }) => isOn('enable_bgmi'),
    target: days,
    picture: 'offers/parallel.webp',
    wall: 'green',
    name: 'offers.playMore',
    action: 'play',
  },
  weekendBonanza: promotion('weekendBonanza', 'offers.weekend', {
    picture: 'offers/weekend.webp',
    wall: 'night',
  }),
  splashAndShoot: promotion('splashAndShoot', 'offers.splash', {
    picture: 'offers/splash.webp',
    wall: 'blue',
  }),
  arabianNightSpecials: promotion('arabianNightSpecials', 'offers.nights', {
    picture: 'offers/nights.webp',
    wall: 'violet',
  }),
};
