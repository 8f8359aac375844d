/*
 * Holds the Hindi and Hinglish texts against the English ones, which serve as the reference.
 * Nested files become lists of dotted key and text, and most checks filter such a list for
 * offenders and expect none, so a failure prints the very keys and texts at fault.
 */
import { describe, expect, test } from 'vitest';
import english from '../../../assets/translations/en-US.json';
import hindi from '../../../assets/translations/hi-IN.json';
import hinglish from '../../../assets/translations/hi-US.json';

interface Tree {
  readonly [key: string]: string | Tree;
}

/**
 * Keeps the order of the file: `{ a: { b: 'x' } }` becomes `[['a.b', 'x']]`.
 */
const flat = (tree: Tree, path = ''): [string, string][] =>
  Object.entries(tree).flatMap(([key, entry]): [string, string][] =>
    typeof entry === 'string' ? [[path + key, entry]] : flat(entry, `${path + key}.`),
  );

const originals = new Map(flat(english));
const DEVANAGARI = /[\u0900-\u097f]/;
/** Each language has its own order of words. */
const marks = (text: string) =>
  [...text]
    .filter((letter) => ':~'.includes(letter))
    .sort()
    .join('');
/**
 * Stops after the digit, so `{0}` and `{0|day|days}` both count as `{0`.
 */
const placeholders = (text: string): readonly string[] => text.match(/\{\d/g) ?? [];

describe.each([
  ['Hindi', flat(hindi), true],
  ['Hinglish', flat(hinglish), false],
])('%s', (_, texts, isDevanagari) => {
  test('says everything that English says, in its own letters', () => {
    // Compares arrays, so a key that is missing, extra or merely in another place fails.
    expect(texts.map(([key]) => key)).toEqual([...originals.keys()]);
    // One Devanagari character is enough for Hindi; in Hinglish a single one fails.
    expect(texts.filter(([, text]) => DEVANAGARI.test(text) !== isDevanagari)).toEqual([]);
    // Players say many single words in English. A sentence that is the same was forgotten.
    const forgotten = texts.filter(
      ([key, text]) =>
        text === originals.get(key) && text.split(/\s+/).length > 3 && !key.startsWith('date.'),
    );
    expect(forgotten).toEqual([]);
  });

  test('has the highlights and items of English, and no argument that English lacks', () => {
    const differs = ([key, text]: [string, string]) => {
      const original = originals.get(key) ?? '';
      const given = placeholders(original);
      return marks(text) !== marks(original) || placeholders(text).some((one) => !given.includes(one));
    };
    expect(texts.filter(differs)).toEqual([]);
  });
});

test.each([
  ['en-US', english],
  ['hi-IN', hindi],
  ['hi-US', hinglish],
])('in %s a word that goes with a number has a form for each kind of number', (locale, texts) => {
  const { pluralCategories } = new Intl.PluralRules(locale).resolvedOptions();
  // English has two plural categories, so `{0}` and `{0|day|days}` are removed whole, while
  // `{0|day}` stays and its braces and bar give it away.
  const places = new RegExp(String.raw`\{\d((\|[^{|}]+){${pluralCategories.length}})?\}`, 'g');
  expect(flat(texts).filter(([, text]) => /[{|}]/.test(text.replace(places, '')))).toEqual([]);
});

test('Hindi keeps only names and official abbreviations in Latin letters', () => {
  const words = flat(hindi).flatMap(([, text]) => text.match(/[A-Za-z]+/g) ?? []);
  expect([...new Set(words)].sort()).toEqual([
    'Discord',
    'ID',
    'KYC',
    'OTP',
    'PAN',
    'TDS',
    'Tarvelin',
    'UPI',
    'VPN',
  ]);
});
