import { defaultGameOrder, regularGames } from '../../games/catalogue.ts';
import { pictureOf } from '../../games/GameCoverCard.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';

/** How many cards are visible before the player scrolls. */
const firstGames = new Set([...defaultGameOrder.slice(0, 3), ...regularGames.slice(0, 4)]);

/** What a show's fee, its lobby and a practice begin with, and what a practice ends with. */
export const nextPictures: readonly PictureName[] = [
  'people/point.svg',
  'things/pouch.svg',
  'things/coin.svg',
  ...[...firstGames].map((game) => pictureOf(game)),
  'twist_tournaments/ravi.svg',
  'things/bulb.svg',
  'people/ravi_calm.svg',
  'people/thumb.svg',
];
