import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { capitalize } from '../../ui/text/capitalize.ts';
import type { Contest } from '../contest.ts';

interface MapArt {
  readonly card: PictureName;
  readonly page: PictureName;
  readonly icon: PictureName;
  /** The part of the picture with few details, for cards with text on it. */
  readonly side: PictureName;
  /** Up to which place a game counts as a top place. */
  readonly top: 3 | 5 | 10;
}

const ART = {
  erangel: {
    card: 'contest/maps/bg-erangel.webp',
    page: 'contest/maps/erangel_map.webp',
    icon: 'contest/maps/erangel.svg',
    side: 'places/island_side.webp',
    top: 10,
  },
  livik: {
    card: 'contest/maps/bg-livik.webp',
    page: 'contest/maps/livik_map.webp',
    icon: 'contest/maps/livik.svg',
    side: 'places/ridge_side.webp',
    top: 5,
  },
  nusa: {
    card: 'contest/maps/bg-nusa.webp',
    page: 'contest/maps/nusa_map.webp',
    icon: 'contest/maps/nusa.svg',
    side: 'places/desert_side.webp',
    top: 3,
  },
} satisfies Record<string, MapArt>;

export const mapPictures: readonly PictureName[] = Object.values(ART).map(({ page }) => page);

/** What nearly every contest's card shows. */
export const cardPictures: readonly PictureName[] = [
  ...Object.values(ART).flatMap(({ card, icon }) => [card, icon]),
  'things/crown.svg',
  'things/bonus.svg',
  'things/sand.svg',
];

/** For a contest on any map, and for maps that the app does not know yet. */
const ANY: MapArt = {
  card: 'contest/maps/bg-dqed.webp',
  page: 'contest/maps/erangel_map.webp',
  icon: 'contest/maps/any-map.svg',
  side: 'contest/maps/bg-dqed.webp',
  top: 10,
};

export const mapOf = ({ maps }: Contest): string => maps[0]?.map || 'any-map';

export const mapArt = (map: string): MapArt => (Object.hasOwn(ART, map) ? ART[map as keyof typeof ART] : ANY);

/** "any-map" → "Any map". */
export const mapName = (map: string): string => capitalize(map.replaceAll(/[-_]+/g, ' '));

/** "classic-ranked" → "Classic Ranked". */
export const modeName = (mode: string): string =>
  mode
    .split(/[-_ ]+/)
    .map(capitalize)
    .join(' ');
