import { apiProvider } from '../api/client.ts';
import { answeredBy } from '../api/operation.ts';
import { AsyncNotifier } from '../container/notifier.ts';
import { asyncNotifierProvider, futureProvider } from '../container/providers.ts';
import { HomeCarouselData } from '../models/carousel.ts';
import { inside } from '../models/kit/kinds.ts';
import { readableItems } from '../models/kit/leftOut.ts';
import { indianDayProvider } from '../services/time/today.ts';
import { followsMoney } from './balance/moneyEpoch.ts';
import { GetHomeCarouselData, GetSpecialCarouselData } from './operations.ts';

const itemsAt = (key: string) => inside(key, readableItems(HomeCarouselData)).read;
const topItems = answeredBy(GetHomeCarouselData, itemsAt('topCarouselItems'));
const bottomItems = answeredBy(GetSpecialCarouselData, itemsAt('bottomCarouselItems'));

/** What the server offers to this player at the head of home. Its offers end with the day. */
class BannerCarouselNotifier extends AsyncNotifier<readonly HomeCarouselData[]> {
  build(): Promise<readonly HomeCarouselData[]> {
    this.ref.watch(indianDayProvider);
    return this.#read();
  }

  refresh(): Promise<void> {
    return this.load(() => this.#read());
  }

  #read(): Promise<readonly HomeCarouselData[]> {
    return this.ref.read(apiProvider).send(topItems, {});
  }
}

export const bannerCarouselNotifierProvider = asyncNotifierProvider(
  'bannerCarouselNotifierProvider',
  BannerCarouselNotifier,
  { keepAlive: true, ...followsMoney },
);

/** What it offers further down. */
export const specialCarouselDealsProvider = futureProvider(
  'specialCarouselDealsProvider',
  (ref) => {
    ref.watch(indianDayProvider);
    return ref.read(apiProvider).send(bottomItems, {});
  },
  { keepAlive: true, ...followsMoney },
);

/** What the server gives no time is always live. */
export function isLive({ data }: HomeCarouselData, now: number): boolean {
  const { liveFrom, liveUntil } = data ?? {};
  return (
    (!liveFrom || liveFrom.epochMilliseconds <= now) && (!liveUntil || now < liveUntil.epochMilliseconds)
  );
}
