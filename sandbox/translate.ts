import words from './words.json' with { type: 'json' };

/** In the order of their columns. */
const languages = ['hi-IN', 'hi-Latn'];
const known = new Map(Object.entries(words));

/**
 * Puts what the backend words itself into the language that a request names, in a whole answer. A sentence without a
 * translation stays English.
 */
export function translatorFor({ headers }: Request): (json: string) => string {
  const language = languages.indexOf(headers.get('accept-language') ?? '');
  if (language < 0) return (json) => json;
  const translate = (_: string, value: unknown) =>
    typeof value === 'string' ? inWords(value, language) : value;
  return (json) => JSON.stringify(JSON.parse(json, translate));
}

function inWords(sentence: string, language: number): string {
  const sums: string[] = [];
  const key = sentence.replace(/₹[\d,.]*\d/g, (sum) => `{${sums.push(sum) - 1}}`);
  return known.get(key)?.[language]?.replace(/\{(\d)\}/g, (_, place) => sums[place]!) ?? sentence;
}
