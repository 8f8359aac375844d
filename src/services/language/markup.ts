export type MarkupSegment =
  | { readonly kind: 'text'; readonly text: string }
  /** `index` counts the emphasised words, to find their style and action. */
  | { readonly kind: 'emphasis'; readonly text: string; readonly index: number }
  | { readonly kind: 'icon'; readonly icon: MarkupIcon }
  | { readonly kind: 'item'; readonly index: number };

const ICONS = ['rupees', 'currency_coin'] as const;
export type MarkupIcon = (typeof ICONS)[number];

const isIcon = (word: string): word is MarkupIcon => (ICONS as readonly string[]).includes(word);

/**
 * "Come back :TOMORROW!:" emphasises a word, ":rupees:" is an icon, "~1~" the first of `items` inline items.
 * Marks without a partner or a meaning stay as they are.
 */
export function parseMarkup(text: string, items = 0, delimiter = ':'): readonly MarkupSegment[] {
  const segments: MarkupSegment[] = [];
  let emphasised = 0;
  let typed = '';
  const add = (segment: MarkupSegment) => {
    if (typed) segments.push({ kind: 'text', text: typed });
    typed = '';
    segments.push(segment);
  };
  for (let at = 0; at < text.length; at++) {
    const sign = text.charAt(at);
    const end = sign === delimiter || sign === '~' ? text.indexOf(sign, at + 1) : -1;
    if (end < 0) {
      typed += sign;
      continue;
    }
    const word = text.slice(at + 1, end);
    if (sign === delimiter) {
      if (isIcon(word)) add({ kind: 'icon', icon: word });
      else add({ kind: 'emphasis', text: word, index: emphasised++ });
    } else if (/^\d+$/.test(word) && Number(word) >= 1 && Number(word) <= items) {
      add({ kind: 'item', index: Number(word) - 1 });
    } else typed += text.slice(at, end + 1);
    at = end;
  }
  if (typed) segments.push({ kind: 'text', text: typed });
  return segments;
}

/** What a screen reader says: the words without their markup, pictures and items. */
export const withoutMarkup = (text: string): string =>
  parseMarkup(text, Number.POSITIVE_INFINITY)
    .map((segment) => ('text' in segment ? segment.text : ''))
    .join('')
    .replace(/ {2,}/g, ' ')
    .trim();
