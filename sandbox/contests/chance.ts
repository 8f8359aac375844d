/**
 * A number from 0 up to 1 that follows from the text. All chance in the sandbox comes from here, so each run is the
 * same.
 */
export function chance(text: string): number {
  let hash = 2_166_136_261;
  for (let place = 0; place < text.length; place++)
    hash = Math.imul(hash ^ text.charCodeAt(place), 16_777_619);
  hash = Math.imul(hash ^ (hash >>> 15), 2_246_822_507);
  hash = Math.imul(hash ^ (hash >>> 13), 3_266_489_909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}
