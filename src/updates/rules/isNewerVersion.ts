/**
 * Compares versions by the numbers in them, from left to right.
 */
const numbersIn = (version: string) => (version.match(/\d+/g) ?? []).map(Number);

/** "2.0" is newer than "1.9.9", and "1.0" is the same as "1.0.0". */
export function isNewerVersion(version: string, than: string): boolean {
  const [ours, theirs] = [numbersIn(version), numbersIn(than)];
  const places = Array.from({ length: Math.max(ours.length, theirs.length) }, (_, place) => place);
  // "1.10.0" and "1.9.0" part at place 1, where 10 exceeds 9; as texts they would compare the
  // other way.
  const apart = places.find((place) => (ours[place] ?? 0) !== (theirs[place] ?? 0));
  return apart !== undefined && (ours[apart] ?? 0) > (theirs[apart] ?? 0);
}
