/*
 * Joins the server's list of offers with facts about the player and gives home the offers to draw.
 * For each item it checks the date, finds the row in the offers table, asks whether the offer
 * holds, and only then works out figure and target. Two further providers watch the same sources:
 * one tells whether the order is settled, where data that is merely being reloaded counts as
 * known, and one picks the colours of home.
 */
import { provider, providerFamily } from '../../container/providers.ts';
import type { Ref } from '../../container/ref.ts';
import { getContestPromotionThemeNotifierProvider } from '../../contests/data/promotionTheme.ts';
import type { IncentiveType } from '../../models/carousel.ts';
import type { PageTarget } from '../../navigation/openTarget.ts';
import { referralBenefitsProvider, sumOfSteps } from '../../referral/data/referralBenefits.ts';
import { rewardCalendarProvider } from '../../rewards/data/rewardCalendar.ts';
import { conditionOf } from '../../rewards/rules/calendar.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { serverNowProvider } from '../../services/time/clock.ts';
import { NO_MONEY } from '../../value/paise.ts';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import {
  bannerCarouselNotifierProvider,
  isLive,
  specialCarouselDealsProvider,
} from '../../wallet/bannerCarousel.ts';
import { type Figure, type OfferFacts, offers } from './offers.ts';

/** Getters, so that only those facts are loaded which an offer needs. */
function factsOf(ref: Ref): OfferFacts {
  const config = ref.watch(remoteConfigServiceProvider);
  // Shared by winnings and bonus, and called only when one of them is read.
  const wallet = () => ref.watch(walletStateNotifierProvider, ({ data }) => data?.walletData);
  // Reading a property is what starts the watching, and the table's functions do so by
  // destructuring. Spreading or copying this object would read every getter and load everything.
  return {
    isOn: config.getBool,
    // Until this is known the referral offer is still shown, only without its figure.
    get friend() {
      return ref.watch(referralBenefitsProvider, ({ data }) => data && sumOfSteps(data));
    },
    get theme() {
      return ref.watch(getContestPromotionThemeNotifierProvider, ({ data }) => data?.theme);
    },
    // While the wallet has no data this is NO_MONEY, and the withdrawal offer stays hidden because
    // it needs more than that. The bonus works the same way.
    get winnings() {
      return wallet()?.winnings ?? NO_MONEY;
    },
    get bonus() {
      return wallet()?.bonus ?? NO_MONEY;
    },
    get reward() {
      const { data } = ref.watch(rewardCalendarProvider);
      // The first reward that is waiting counts. If none is, the result is undefined and the daily
      // reward offer does not hold.
      return data?.rewards.find((reward) => conditionOf(reward) === 'waiting')?.desc;
    },
  };
}

export interface ShownOffer {
  /** There can be two deals. */
  readonly id: string;
  readonly type: IncentiveType;
  readonly figure: Figure | undefined;
  readonly target: PageTarget;
}

/** The offers for the player now, in the server's order, at the top of home or further down. */
export const shownOffersProvider = providerFamily(
  'shownOffersProvider',
  (ref, { place }: { readonly place: 'top' | 'bottom' }): readonly ShownOffer[] => {
    const list = place === 'top' ? bannerCarouselNotifierProvider : specialCarouselDealsProvider;
    // Without data the list is empty rather than undefined. Below, isNow has one entry for each
    // item and is matched by index, so items must not be filtered or sorted in between.
    const { data: items = [], status } = ref.watch(list);
    // Yesterday's offers stay until the new ones have loaded.
    const isNow = ref.watch(serverNowProvider, (now) =>
      items.map((item) => status === 'loading' || isLive(item, now)),
    );
    const facts = factsOf(ref);
    return items.flatMap((item, index) => {
      const offer = offers[item.type];
      // An outdated item is dropped before any fact is read for it, and a type without a row in
      // the table is dropped as well. The figure is asked for only after holds has said yes, and
      // the table relies on this where it takes the deal or the reward as present.
      if (!isNow[index] || !offer?.holds(facts, item)) return [];
      // Two deposit deals with the ids 1 and 2 stay apart, while a referral, having no deal, is
      // simply called 'referral'.
      const id = item.deal?.id ?? item.type;
      return { id, type: item.type, figure: offer.figure?.(facts, item), target: offer.target(item) };
    });
  },
);

/** Whether everything is known that decides which offer comes first. */
export const areOffersKnownProvider = provider('areOffersKnownProvider', (ref) =>
  [
    ref.watch(bannerCarouselNotifierProvider),
    ref.watch(walletStateNotifierProvider),
    ref.watch(rewardCalendarProvider),
    ref.watch(getContestPromotionThemeNotifierProvider),
  ].every(({ status, data }) => status !== 'loading' || data !== undefined),
);

/** Whether home uses the colours of the promotion in the first banner. */
export const showThemeBasedGradientProvider = provider('showThemeBasedGradientProvider', (ref) => {
  const first = ref.watch(bannerCarouselNotifierProvider, ({ data }) => data?.[0]?.type);
  const theme = ref.watch(getContestPromotionThemeNotifierProvider, ({ data }) => data?.theme);
  // Both must agree, the first item of the list and the current theme. While either is still
  // unknown, it is undefined and the result is false.
  return first === 'arabianNightSpecials' && theme === 'arabianNightSpecials';
});
