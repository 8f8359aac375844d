import type { PictureName } from '../ui/pictures/Picture.tsx';
import { menuRows } from './menu/menuRows.ts';

/** What the menu, a contest with its drawer, the account, the daily rewards, friends and settings begin with. */
export const nextPictures: readonly PictureName[] = [
  'places/drawer.webp',
  'things/cup.svg',
  ...menuRows.filter(({ role }) => !role).map(({ picture }) => picture),
  'contest/maps/erangel_map.webp',
  'contest/maps/livik_map.webp',
  'contest/maps/nusa_map.webp',
  'contest/prize_pool.svg',
  'things/ticket.svg',
  'people/peek_proud.svg',
  'people/peek_keen.svg',
  'people/peek_sad.svg',
  'places/city.webp',
  'places/wallet.webp',
  'rewards/none_open.svg',
  'rewards/bonus_coin.webp',
  'places/earn.webp',
  'places/lunch.webp',
  'rewards/hungry.svg',
  'rewards/delivery.svg',
  'rewards/week_shut.svg',
  'rewards/sweets.svg',
  'rewards/percent.svg',
  'friends/signs_up.svg',
  'friends/plays.svg',
  'friends/adds_cash.svg',
  'places/settings.webp',
];
