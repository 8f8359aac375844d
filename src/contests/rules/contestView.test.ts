import { describe, expect, test } from 'vitest';
import { CashBattleState, CashBattleUserDQData } from '../../models/cashBattle.ts';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Contest } from '../contest.ts';
import { contestView } from './contestView.ts';

const entry = sampleEntry();
const dqData = CashBattleUserDQData({ banned: false, reason: 'Two phones', reasons: [] });

describe('what a contest shows', () => {
  // Body, bar and what stands below: for who looks on, then for who has joined.
  const table: Record<CashBattleState, readonly [string, string]> = {
    unknown: ['joinable joinNew prizes', 'filled startNote prizes'],
    open: ['joinable fee prizes', 'filled startNote prizes'],
    full: ['filled joinNew prizes', 'filled startNote prizes'],
    live: ['joinable joinNew prizes', 'live playNote players'],
    boxLiveWaitingForPMax: ['joinable fee prizes', 'live playNote players'],
    boxLiveWaitingExtraForPMax: ['joinable fee prizes', 'live playNote players'],
    boxLiveCountingDownToEnd: ['joinable joinNew prizes', 'live playNote players'],
    review: ['review - prizes', 'review - players'],
    done: ['done - prizes', 'done - players'],
    cancelled: ['cancelled joinNew -', 'cancelled joinNew -'],
    paused: ['paused - -', 'paused - -'],
  };
  const said = (changes: Partial<Contest>) => {
    const { body, bar = '-', below = '-' } = contestView(sampleContest(changes));
    return `${body} ${bar} ${below}`;
  };

  test.each(CashBattleState.members)('%s', (state) => {
    expect([said({ state }), said({ state, entry })]).toEqual(table[state]);
    // Who was disqualified sees that first, whatever the state.
    expect(contestView(sampleContest({ state, entry: sampleEntry({ dqData }) }))).toMatchObject({
      body: 'disqualified',
      phase: 'disqualified',
      banner: 'disqualified',
      bar: undefined,
      progress: undefined,
      hasInfoStrip: false,
    });
  });

  // Of their own tournament: while they only run it, and while they play, too.
  const hosts: Record<CashBattleState, readonly [string, string]> = {
    unknown: ['expected lobby -', 'expected lobby -'],
    paused: ['expected lobby -', 'expected lobby -'],
    open: ['expected lobby invite', 'expected lobby invite'],
    full: ['expected lobby -', 'expected lobby play'],
    live: ['expected players -', 'expected players playNote'],
    boxLiveWaitingForPMax: ['expected players -', 'expected players playNote'],
    boxLiveWaitingExtraForPMax: ['expected players -', 'expected players playNote'],
    boxLiveCountingDownToEnd: ['expected players -', 'expected players playNote'],
    review: ['expected players -', 'expected players -'],
    done: ['booked players -', 'booked players -'],
    cancelled: ['- - joinNew', '- - joinNew'],
  };
  test.each(CashBattleState.members)('%s, for its host', (state) => {
    const seen = [{ state }, { state, entry }].map((changes) => {
      const contest = sampleContest({ mode: 'userCreated', ...changes });
      const { earnings = '-', below = '-', bar = '-' } = contestView(contest, true);
      return `${earnings} ${below} ${bar}`;
    });
    expect(seen).toEqual(hosts[state]);
  });

  test('what stands under the wide card', () => {
    const strips = (state: Contest['state']) =>
      [{ state }, { state, entry }].map((changes) => contestView(sampleContest(changes)).wideStrip);
    expect(strips('full')).toEqual(['toCome', 'toCome']);
    expect(strips('live')).toEqual(['live', 'live']);
    expect(strips('boxLiveWaitingForPMax')).toEqual(['toCome', 'live']);
    expect(strips('review')).toEqual(['review', 'review']);
    expect(strips('done')).toEqual([undefined, undefined]);
    expect(
      contestView(sampleContest({ state: 'live', entry: sampleEntry({ dqData }) })).wideStrip,
    ).toBeUndefined();
  });

  test('a running contest that still lets players in, or was made by a player', () => {
    expect(said({ state: 'live', admitsWhileLive: true })).toBe('joinable fee prizes');
    expect(said({ state: 'live', mode: 'userCreated' })).toBe('live joinNew prizes');
  });
});
