/*
 * Loads the banners for home and keeps them as asynchronous state. The first load and each refresh
 * send the same request, and `readItems` takes the rows from its answer.
 */
import { apiProvider } from '../api/client.ts';
import { answeredBy } from '../api/operation.ts';
import { AsyncNotifier } from '../container/notifier.ts';
import { asyncNotifierProvider } from '../container/providers.ts';
import { HomeCarouselData } from '../models/carousel.ts';
import { inside } from '../models/kit/kinds.ts';
import { rows } from '../models/kit/leftOut.ts';
import { GetHomeCarouselData } from './operations.ts';

/**
 * The rows lie under `topCarouselItems` in the answer.
 */
const readItems = inside('topCarouselItems', rows(HomeCarouselData)).read;

/** What the server offers to this player at the head of home. */
class BannerCarouselNotifier extends AsyncNotifier<readonly HomeCarouselData[]> {
  build(): Promise<readonly HomeCarouselData[]> {
    return this.ref.read(apiProvider).send(answeredBy(GetHomeCarouselData, readItems), {});
  }

  /**
   * Goes through the inherited `load`, since `build` by itself only returns the banners and does
   * not store them.
   */
  refresh(): Promise<void> {
    return this.load(() => this.build());
  }
}

export const bannerCarouselNotifierProvider = asyncNotifierProvider(
  'bannerCarouselNotifierProvider',
  BannerCarouselNotifier,
  { keepAlive: true },
);
