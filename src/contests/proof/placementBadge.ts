export type PlacementBadge = 'chicken_dinner' | 'top_3' | 'top_5' | 'top_10';

/** The last place with a badge, by map. Elsewhere only the winner gets one. */
const TOP: Readonly<Record<string, readonly [lastPlace: number, badge: PlacementBadge]>> = {
  nusa: [3, 'top_3'],
  livik: [5, 'top_5'],
  erangel: [10, 'top_10'],
};

/** The badge for a place in a game, if it deserves one. */
export function placementBadge(position: number | null, map: string): PlacementBadge | undefined {
  if (position === null || position <= 0) return undefined;
  if (position === 1) return 'chicken_dinner';
  const [lastPlace, badge] = (Object.hasOwn(TOP, map) && TOP[map]) || [0, undefined];
  return position <= lastPlace ? badge : undefined;
}
