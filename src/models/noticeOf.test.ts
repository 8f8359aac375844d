/*
 * Checks the choice between a notice from the table, the server's own words and no notice, first
 * as in the background, without switches, then in front with them.
 */
import { expect, test } from 'vitest';
import cases from './noticeCases.json';
import { noticeOf } from './noticeOf.ts';

const RESULT = { message: 'shard-generated' };
/**
 * Sent along with the unknown word and type, to show that either key in the data suppresses them.
 */
const WORDS = { title: 'Hello', body: 'Come back' };
/**
 * With the switches on, a row that names one in `hiddenInFrontBy` gives no notice.
 */
const all = () => true;
const none = () => false;

// `npm run check:android` holds the phone's own service to the same cases.
test.each(cases)('in the background: $name', ({ data, locale, notice }) => {
  // The payload is worked out here from the data. A case without a notice expects `undefined`.
  const shown = notice ? { ...notice, payload: JSON.stringify(data) } : undefined;
  expect(noticeOf({ data }, { locale: locale as 'en-US' })).toEqual(shown);
});

test.each([
  ['a result', { data: RESULT }, none, 'Result Ready!: Tap here to see how you did'],
  ['a result that the game itself tells', { data: RESULT }, all, undefined],
  ['an unknown word', { data: { message: 'x' }, notification: WORDS }, none, undefined],
  ['an unknown type', { data: { type: 'x' }, notification: WORDS }, none, undefined],
  ['words', { data: {}, notification: WORDS }, none, 'Hello: Come back'],
  ['a title alone', { data: {}, notification: { title: 'Hello' } }, none, undefined],
  ['an empty text', { data: {}, notification: { ...WORDS, body: '' } }, none, undefined],
])('in front: %s', (_, message, isOn, shown) => {
  const notice = noticeOf(message, { locale: 'en-US', isOn });
  expect(notice && `${notice.title}: ${notice.text}`).toBe(shown);
});
