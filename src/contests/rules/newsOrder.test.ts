import { expect, it } from 'vitest';
import { Contest } from '../contest.ts';
import { addNews, newestOf, type Told } from './newsOrder.ts';

const whole = (state: string, currentUser: object | null = null) => ({
  id: '7',
  state,
  currentSize: 7,
  leaveCashBattleEnabled: true,
  currentUser,
});
const listed = (state: string) => ({ id: '7', state });
/** A list of the player's own contests tells less of their entry. */
const own = (state: string, rank: number) => ({ ...listed(state), currentUser: { rank } });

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
  'fields that an answer was not asked for stay': [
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
  'so does what it does not tell of his entry': [
    [
      [1, whole('live', { rank: 4, kills: 2 })],
      [2, own('live', 3)],
    ],
    whole('live', { rank: 3, kills: 2 }),
    2,
  ],
  'who has left is out, whatever was told of his entry': [
    [
      [1, own('open', 4)],
      [2, whole('open')],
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
    (former, [asked, answer]) => addNews(former, { asked, contest: Contest.read(answer) }),
    [],
  );
  expect(newestOf(news)).toEqual(Contest.read(known));
  expect(news).toHaveLength(kept);
});
