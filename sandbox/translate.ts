import words from './words.json' with { type: 'json' };

/** In the order of their columns. */
const languages = ['hi-IN', 'hi-Latn'];
const sentences = new Map(Object.entries(words));
/** Those that name a sum, a number or a player. */
const patterns = [...sentences]
  .filter(([sentence]) => sentence.includes('{'))
  .map(([sentence, translations]) => [toPattern(sentence), translations] as const);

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

function toPattern(sentence: string): RegExp {
  return new RegExp(`^${sentence.replace(/\{\d\}/g, '(.+)')}$`);
}

function inWords(sentence: string, language: number): string {
  const translated = sentences.get(sentence)?.[language];
  if (translated) return translated;
  for (const [pattern, translations] of patterns) {
    const [, ...named] = pattern.exec(sentence) ?? [];
    if (named.length > 0) return translations[language]!.replace(/\{(\d)\}/g, (_, place) => named[place]!);
  }
  return sentence;
}
