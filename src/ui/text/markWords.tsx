import type { ReactNode } from 'react';

/** Includes the punctuation after a word: in a separate element its outline would cover the word's end. */
export const DEVANAGARI = /([\u0900-\u097f]+(?:[ ,]+[\u0900-\u097f]+)*[:!?.…]*)/;

/** Marks what is written in Devanagari: it needs more height and no tight spacing, also in an English page. */
export function markWords(text: string): ReactNode {
  if (!DEVANAGARI.test(text)) return text;
  return text.split(DEVANAGARI).map((part, position) =>
    position % 2 ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: a word is its place in the text.
      <span key={position} lang="hi">
        {part}
      </span>
    ) : (
      part
    ),
  );
}
