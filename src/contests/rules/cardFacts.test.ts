import { expect, test } from 'vitest';
import { CashBattleUserDQData } from '../../models/cashBattle.ts';
import { english } from '../../services/language/localization.ts';
import { sampleContest, sampleEntry, sampleFee } from '../../testing/sampleContest.ts';
import { epochOf, HOUR_MS } from '../../value/moment.ts';
import { fromRupees, NO_MONEY, toRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { type CardKind, cardFacts, type Fact, startFact } from './cardFacts.ts';

function factText({ label, figure }: Fact): string {
  const words = english(...label);
  if (!figure) return words;
  switch (figure.kind) {
    case 'money':
      return `${words} ₹${toRupees(figure.amount)}`;
    case 'rank':
      return `${words} ${figure.rank}`;
    case 'points':
      return `${words} ${figure.points}`;
    case 'places':
      return `${words} ${figure.taken}/${figure.all}`;
    case 'text':
      return `${words} ${english(...figure.text)}`;
    default:
      return `${words} (${figure.kind})`;
  }
}

function cardText(contest: Contest, card: CardKind): string {
  const { sentences, standing, feats, main } = cardFacts(contest, card);
  return [
    ...sentences.map((sentence) => english(...sentence)),
    ...standing.map(factText),
    ...feats.map(({ kind, count }) => `${count} ${kind}`),
    ...(main ? [factText(main)] : []),
  ].join(', ');
}

const entry = sampleEntry();
const winner = sampleEntry({ rank: 2, cashReward: fromRupees(250), kills: 18 });
const loser = sampleEntry({ rank: 61, cashReward: NO_MONEY });
const banned = sampleEntry({ dqData: CashBattleUserDQData({ banned: true, reason: '', reasons: [] }) });

test.each<[string, Partial<Contest>, Partial<Record<CardKind, string>>]>([
  [
    'playing',
    { state: 'live', entry },
    {
      list: 'Rank 4, Winning ₹90, Time Left (timeLeft)',
      wide: 'Rank 4, Est Win ₹90, Time Left (timeLeft)',
    },
  ],
  [
    'playing for training',
    { state: 'live', entry, isPractice: true },
    { page: 'Rank 4, Points 120, Time Left (timeLeft)', tile: 'Training Ground, left (timeLeft)' },
  ],
  // Whoever only looks on is told no end that the server has not told.
  ['looking on', { state: 'live', endsAt: null }, { list: '', page: 'Players 72/100, Time Left (timeLeft)' }],
  [
    'won',
    { state: 'done', entry: winner },
    { list: 'Rank 2, 18 kills, 0 top, 0 first, You won ₹250', tile: "Congrats! You've won ₹250" },
  ],
  [
    'lost',
    { state: 'done', entry: loser },
    {
      list: 'Better luck next time!, Rank 61, Total given out ₹630',
      tile: 'Better luck next time!, Total given out ₹630',
    },
  ],
  [
    'looked on',
    { state: 'done' },
    { list: 'Tournament Over', wide: 'Tournament Over, Total given out ₹630' },
  ],
  [
    'the last in training',
    { state: 'done', entry: loser, isPractice: true },
    { page: 'Rank 61, 0 kills, 0 top, 0 first, Training Ground Ended', tile: 'Training Ground Ended' },
  ],
  [
    'cancelled',
    { state: 'cancelled', entry },
    { list: 'Tournament Cancelled!, Your entry fee has been refunded' },
  ],
  [
    'cancelled, without a fee',
    { state: 'cancelled', entry, fee: sampleFee(0) },
    { list: 'Tournament Cancelled!' },
  ],
  ['paused', { state: 'paused', entry }, { list: '', page: 'Your place and your entry fee are kept' }],
  // Whoever is out is told so, not that their place is kept.
  ['paused, but out', { state: 'paused', entry: banned }, { tile: 'Banned, Better luck next time!' }],
])('%s', (_, changes, cards) => {
  const contest = sampleContest(changes);
  const told = Object.keys(cards).map((card) => [card, cardText(contest, card as CardKind)]);
  expect(Object.fromEntries(told)).toEqual(cards);
});

test('what a contest waits for', () => {
  const contest = sampleContest();
  const told = (changes: Partial<Contest>, card: CardKind, hoursBefore = 1) => {
    const fact = startFact(sampleContest(changes), card, epochOf(contest.startsAt!) - hoursBefore * HOUR_MS);
    return fact && factText(fact);
  };
  // The last hour is counted down.
  expect([told({}, 'list'), told({}, 'list', 0.99)]).toEqual([
    'Starts at (startTime)',
    'Starts in (countdown)',
  ]);
  expect([told({}, 'page'), told({}, 'page', 0.99)]).toEqual(['Duration 30 min', 'Starts in (countdown)']);
  // Without a set time the tile counts the players whom it takes to start, other cards the free places.
  const instant = { startsAt: null, isScheduled: false };
  expect(told({ ...instant, joined: 19 }, 'tile')).toBe('Waiting for 1 player');
  expect(told({ ...instant, joined: 20 }, 'tile')).toBe('Starts soon');
  expect(told({ ...instant, joined: 49 }, 'list')).toBe('Looking for players...');
  expect(told({ ...instant, joined: 50 }, 'list')).toBe('Waiting for 50 more players');
});
