import { expect, it } from 'vitest';
import { addNews, newestOf, type Told } from './newsOrder.ts';

const whole = (state: string, currentUser: object | null = null) => ({
  state,
  currentSize: 7,
  config: { entryFee: 25, size: { totalSize: 50 } },
  currentUser,
});
const listed = (state: string) => ({ state, config: { entryFee: 25 } });

type Answer = readonly [asked: number, answer: Record<string, unknown>];

// In the order in which they arrive: what is known in the end, and how many answers it takes to know it.
const cases: Record<string, [answers: Answer[], known: Record<string, unknown>, kept: number]> = {
  'the newest answer counts': [
    [
      [1, whole('live')],
      [2, whole('review')],
    ],
    whole('review'),
    1,
  ],
  'an answer that was asked for earlier and comes later changes nothing': [
    [
      [2, whole('review')],
      [1, whole('live')],
    ],
    whole('review'),
    1,
  ],
  'fields that an answer was not asked for stay, however deep': [
    [
      [1, whole('live')],
      [2, listed('review')],
    ],
    whole('review'),
    2,
  ],
  'a late answer still tells what no other has told': [
    [
      [2, listed('review')],
      [1, whole('live')],
    ],
    whole('review'),
    2,
  ],
  'between two lists, a late answer counts for what only it tells': [
    [
      [1, { ...whole('open'), currentSize: 3 }],
      [3, listed('review')],
      [2, whole('live')],
    ],
    whole('review'),
    2,
  ],
  'who has left is out, whatever was told of his entry': [
    [
      [1, whole('open', { rank: 4 })],
      [2, { currentUser: null }],
    ],
    whole('open'),
    2,
  ],
  'a list is replaced and not kept beside another': [
    [
      [1, whole('open')],
      [2, listed('live')],
      [3, listed('review')],
    ],
    whole('review'),
    2,
  ],
};

it.each(Object.entries(cases))('%s', (_, [answers, known, kept]) => {
  const news = answers.reduce<readonly Told[]>(
    (former, [asked, answer]) => addNews(former, { asked, answer }),
    [],
  );
  expect(newestOf(news)).toEqual(known);
  expect(news).toHaveLength(kept);
});
