import type { ContestThemeEnum } from '../../contests/contestSlots.ts';
import type { HomeCarouselData, IncentiveType } from '../../models/carousel.ts';
import { type PageTarget, pageTarget } from '../../navigation/openTarget.ts';
import type { DailyLoginRewardDesc } from '../../rewards/dailyRewards.ts';
import { amountOf, isBonusCash } from '../../rewards/rules/calendar.ts';
import type { ConfigKey } from '../../services/config/configDefaults.ts';
import type { TextKey } from '../../services/language/localization.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { NO_MONEY, type Paise } from '../../value/paise.ts';

/** What the offers hang on, beside what the server says of each. */
export interface OfferFacts {
  readonly isOn: (key: ConfigKey) => boolean;
  /** The promotion of contests that is on. */
  readonly theme: ContestThemeEnum | undefined;
  readonly winnings: Paise;
  readonly bonus: Paise;
  /** What a friend brings; undefined while nobody knows. */
  readonly friend: Paise | undefined;
  /** The daily reward that waits to be collected. */
  readonly reward: DailyLoginRewardDesc | undefined;
}

/** What stands largest on an offer. */
export interface Figure {
  /** What a banner says, with the figure in it. */
  readonly text: TextKey;
  readonly amount: Paise;
  /** It is what the player gets, not what he has. */
  readonly isGain?: boolean;
  readonly isBonus?: boolean;
  /** So much of a deposit; the amount is the most that it can be. */
  readonly percent?: number;
}

interface Offer {
  readonly holds: (facts: OfferFacts, item: HomeCarouselData) => boolean;
  readonly target: (item: HomeCarouselData) => PageTarget;
  readonly picture: PictureName;
  readonly wall: 'violet' | 'green' | 'orange' | 'gold' | 'blue' | 'red' | 'night';
  /** The title, or the words beside a card's figure. */
  readonly name: TextKey;
  readonly figure?: (facts: OfferFacts, item: HomeCarouselData) => Figure | undefined;
  /** What a banner says below the title. */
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
 * One row for each kind of offer, drawn as a banner at the top of home and as a card further down. Only a deal brings
 * its own figures. All others come from where the page behind the offer has them, so that both name the same amount.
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
