/*
 * Pins down the text that a friend is sent, and who may share a contest of the house. `own` builds
 * a host's tournament of which each test overrides what it needs. The phone's zone is stubbed,
 * since the time and date in the text have to be those of India wherever the sender is.
 */
import { afterEach, expect, test, vi } from 'vitest';
import '../../testing/loadTexts.ts';
import { CashBattleUserDQData } from '../../models/cashBattle.ts';
import { CashBattleRewards } from '../../models/contestConfig.ts';
import { time } from '../../models/kit/time.ts';
import { textsIn } from '../../services/language/localization.ts';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Contest } from '../contest.ts';
import { invitationOf } from './invitation.ts';
import { mayShare } from './useMayShare.ts';

const say = textsIn('en-US');
/**
 * A prize is paid to each rank in its range, so the two rows in `own` make 1 × 500 + 19 × 100 =
 * 2,400.
 */
const prizes = (...max: [minRank: number, maxRank: number, cashReward: number][]) =>
  CashBattleRewards.read({
    max: max.map(([minRank, maxRank, cashReward]) => ({ minRank, maxRank, cashReward })),
  });
const own = (more: Partial<Contest> = {}) =>
  sampleContest({
    id: '42',
    mode: 'userCreated',
    name: 'Mohalla Cup',
    privateCode: 'PATANG',
    startsAt: time.read('2025-03-03T16:00:00Z'),
    prizes: prizes([1, 1, 500], [2, 20, 100]),
    ...more,
  });

// Without this, the last stubbed zone would stay in force for the tests below.
afterEach(() => vi.unstubAllEnvs());

test.each(['Asia/Kolkata', 'Asia/Dubai', 'America/New_York'])('a host invites from %s', (zone) => {
  vi.stubEnv('TZ', zone);
  const sent = (now: string) => invitationOf(own(), Date.parse(now), say).split('\n');
  // 18:29 UTC on 2 March is 23:59 in India. The start at 16:00 UTC is 21:30 there on the 3rd,
  // hence tomorrow.
  expect(sent('2025-03-02T18:29:00Z')).toEqual([
    'Hi, I am inviting you to join my custom tournament on Tarvelin. Please use this https://tarvelin.example/tournament/?deep_link_sub2=id:42,privateCode:PATANG OR PATANG to join!',
    '⚡ Tournament: Mohalla Cup',
    '💰 Prize Pool: ₹2,400',
    '🥇 1st place: ₹500',
    '⏱️ Time: 09:30 PM',
    '🗓️ Date: Tomorrow',
  ]);
  // A minute after midnight in India.
  expect(sent('2025-03-02T18:31:00Z').at(-1)).toBe('🗓️ Date: Today');
  expect(sent('2025-02-20T10:00:00Z').at(-1)).toBe('🗓️ Date: Mon, 3rd Mar 2025');
});

test('what is not known is left out', () => {
  const bare = own({ startsAt: null, prizes: prizes() });
  // The lines with the link, the name and the pool remain; those of the first prize, the time and
  // the date go.
  expect(invitationOf(bare, 0, say).split('\n')).toHaveLength(3);
});

test('a contest of the house', () => {
  const contest = own({
    id: '7',
    mode: 'timed',
    privateCode: null,
    prizes: prizes([1, 3, 500]),
  });
  // Ranks 1 to 3 with 500 each make the 1,500, and without a private code the link carries the id
  // alone.
  expect(invitationOf(contest, 0, say)).toBe(
    'I have invited you to a bgmi tournament of ₹1,500 on Tarvelin. Join using the following link: https://tarvelin.example/tournament/?deep_link_sub2=id:7',
  );
});

const entry = sampleEntry();
const thrownOut = CashBattleUserDQData({ banned: false, reason: 'Two phones', reasons: [] });
test.each([
  ['who is in it', { entry, joined: 40, maxPlayers: 50 }, true],
  ['a full one', { entry, joined: 50, maxPlayers: 50 }, false],
  ['a paused one', { entry, state: 'paused' }, false],
  ['a practice', { entry, isPractice: true }, false],
  ['who was thrown out', { entry: sampleEntry({ dqData: thrownOut }) }, false],
  ['an onlooker', {}, false],
  ["a player's own", { entry, mode: 'userCreated' }, false],
] as const)('sharing: %s', (_, changes, expected) => {
  expect(mayShare(sampleContest(changes))).toBe(expected);
});
