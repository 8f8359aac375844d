import { expect, test } from 'vitest';
import { HomeCarouselData } from '../models/carousel.ts';
import { isLive } from './bannerCarousel.ts';

test('an offer ends at its very moment, by the right time', () => {
  const at = (time: string) => Temporal.ZonedDateTime.from(`2026-03-10T${time}[Asia/Kolkata]`);
  const evening = HomeCarouselData({
    type: 'referral',
    data: { isLive: true, liveFrom: at('14:00'), liveUntil: at('18:00') },
  });
  const times = ['13:59:59', '14:00', '17:59:59', '18:00'];
  expect(times.map((time) => isLive(evening, at(time).epochMilliseconds))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect(isLive(HomeCarouselData({ type: 'referral' }), 0)).toBe(true);
});
