import { expect, test } from 'vitest';
import { noticeOf } from './noticeOf.ts';

const RESULT = { message: 'shard-generated' };
const WORDS = { title: 'Hello', body: 'Come back' };
const all = () => true;
const none = () => false;

test.each([
  ['a result, in front', { data: RESULT }, none, 'Result Ready!: Tap here to see how you did'],
  ['a result that the game itself tells', { data: RESULT }, all, undefined],
  ['the same in the background', { data: RESULT }, undefined, 'Result Ready!: Tap here to see how you did'],
  ['an unknown word', { data: { message: 'x' }, notification: WORDS }, none, undefined],
  ['an unknown type', { data: { type: 'x' }, notification: WORDS }, none, undefined],
  [
    'a case',
    { data: { type: 'stats-correction', verdict: 'good' } },
    none,
    'Appeal case reviewed: Your case result has been changed to good',
  ],
  ['words', { data: {}, notification: WORDS }, none, 'Hello: Come back'],
  ['a title alone', { data: {}, notification: { title: 'Hello' } }, none, undefined],
  ['an empty text', { data: {}, notification: { ...WORDS, body: '' } }, none, undefined],
  ['nothing', { data: {} }, none, undefined],
])('%s', (_, message, isOn, shown) => {
  const notice = noticeOf(message, { locale: 'en-US', isOn });
  expect(notice && `${notice.title}: ${notice.text}`).toBe(shown);
});
