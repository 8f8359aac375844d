/** The address names piece and state; the switches follow after "#", so that changing one does not reload the page. */
export const switchNames = [
  'hindi',
  'busy',
  'disabled',
  'empty',
  'failed',
  'keyboard',
  'bars',
  'still',
  'open',
] as const;
type SwitchName = (typeof switchNames)[number];

export const readPlace = () => {
  const query = new URLSearchParams(location.search);
  // For frame it counts only that it is there; which one it names is not read.
  return { piece: query.get('piece') ?? '', state: query.get('state') ?? '', isFrame: query.has('frame') };
};

/**
 * Empty values are left out: piece "a" with state "" gives "?piece=a", which readPlace reads back
 * as the same two values.
 */
export const placeAddress = (place: { piece?: string; state?: string; frame?: string }): string =>
  `?${new URLSearchParams(Object.entries(place).filter(([, value]) => value !== ''))}`;

export const readSwitches = () => {
  // The "#" is cut off, or it would become part of the first name.
  const hash = new URLSearchParams(location.hash.slice(1));
  // A switch is on by being there, whatever its value: "#busy=&time=300" gives busy as true, the
  // other switches as false, and 300 as the time.
  const on = Object.fromEntries(switchNames.map((name) => [name, hash.has(name)])) as Record<
    SwitchName,
    boolean
  >;
  return { ...on, time: Number(hash.get('time') ?? 0) };
};

export const onHashChange = (listener: () => void): (() => void) => {
  addEventListener('hashchange', listener);
  return () => removeEventListener('hashchange', listener);
};
