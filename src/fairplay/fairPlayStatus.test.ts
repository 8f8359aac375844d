/*
 * Checks what fairPlayStatus tells of a player and whether a report is offered. Each row lays its
 * changes over one usual player, and the answer is compared whole, so a row without told also
 * expects that nothing is told.
 */
import { expect, test } from 'vitest';
import { type FairPlayStatus, fairPlayStatus } from './fairPlayStatus.ts';

/**
 * Unchanged, this player can be reported. A row with a single change therefore shows what that
 * change does alone. An undefined verdict means no report, while null means one that still waits
 * for its verdict.
 */
const usual = { isOneself: false, isOut: false, points: 26, verdict: undefined, isAmongPlayers: true };

test.each<[string, Partial<Parameters<typeof fairPlayStatus>[0]>, FairPlayStatus]>([
  ['somebody with points', {}, { report: 'offered' }],
  ['nobody is reported without points', { points: 0 }, { report: 'grey' }],
  ['an onlooker', { isAmongPlayers: false }, { report: 'grey' }],
  ['oneself', { isOneself: true, isOut: true }, { report: 'absent' }],
  ['reported', { verdict: null }, { told: 'reported', report: 'grey' }],
  ['found bad, and not thrown out', { verdict: 'bad' }, { told: 'reported', report: 'grey' }],
  ['found fair', { verdict: 'good' }, { told: 'fair', report: 'grey' }],
  ['thrown out without a report', { isOut: true }, { told: 'disqualified', report: 'grey' }],
  ['thrown out after it', { isOut: true, verdict: 'bad' }, { told: 'disqualifiedThanks', report: 'grey' }],
  [
    'thrown out for something else',
    { isOut: true, verdict: 'good' },
    { told: 'disqualified', report: 'grey' },
  ],
])('%s', (_, player, status) => {
  expect(fairPlayStatus({ ...usual, ...player })).toEqual(status);
});
