/** A small whole number that is always the same for a text, to choose one of several things by a name or an id. */
export function checksum(text: string): number {
  let sum = 0;
  for (const sign of text) sum = (sum * 31 + sign.codePointAt(0)!) % 65_521;
  return sum;
}
