/*
 * Guards the word list against translating sentences that the app recognises by their English
 * text, and checks that names and sums survive translation.
 */
import { expect, test } from 'vitest';
import { serverPhrases } from '../src/api/serverPhrases.ts';
import { translatorFor } from './translate.ts';
import words from './words.json' with { type: 'json' };

test('no sentence is translated that the app has to understand', () => {
  const isUnderstood = (sentence: string) =>
    Object.values(serverPhrases).some((phrase) => phrase.test(sentence));
  // Comparing lists instead of counting makes a failure name the sentences.
  expect(Object.keys(words).filter(isUnderstood)).toEqual([]);
});

test.each([
  ['Meera is already taken', 'Meera naam kisi aur ka hai'],
  [
    'The prizes come to ₹1,200, but the fees bring ₹90.50',
    'Inaam ₹1,200 ke hain, par fees se ₹90.50 aate hain',
  ],
])('"%s" keeps what it names', (sentence, translated) => {
  // The header must equal a known language exactly, or the answer stays English.
  const request = new Request('http://localhost', { headers: { 'accept-language': 'hi-Latn' } });
  expect(JSON.parse(translatorFor(request)(JSON.stringify({ sentence })))).toEqual({ sentence: translated });
});
