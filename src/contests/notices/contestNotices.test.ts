/*
 * Checks which notices are due for a contest and a viewer by asking `isFor` of every entry in
 * `contestNotices`. Each row states only what differs from a sample contest and from the base
 * viewer below.
 */
import { expect, test } from 'vitest';
import { TarvelinUser } from '../../models/user.ts';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import { fromRupees } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import { contestNotices, type Viewer } from './contestNotices.ts';

/**
 * Set so that the viewer holds no notice back; rows then change one value to see what drops out.
 * `mayNotify` must be false for the reminder, as an undefined one means the phone has not answered
 * and gives none.
 */
const viewer: Viewer = {
  userId: '1',
  isInvited: false,
  isUpright: true,
  mayNotify: false,
  awaitsIntro: true,
};
const entry = sampleEntry();
/**
 * The creator's id equals the `userId` of the viewer, which is what makes the contest his own.
 */
const own: Partial<Contest> = { creator: TarvelinUser({ id: '1' }) };

// The names are typed as keys of `contestNotices`, so a misspelt one does not compile.
test.each<[string, Partial<Contest>, Partial<Viewer>, readonly (keyof typeof contestNotices)[]]>([
  ['an open contest', {}, {}, []],
  ['a full one', { state: 'full' }, {}, ['cantJoinContestPopup']],
  ['a full one of his own', { ...own, state: 'full' }, {}, []],
  ['a cancelled one of his own', { ...own, state: 'cancelled' }, {}, ['cancelledTournamentPopup']],
  ['a cancelled one', { entry, state: 'cancelled' }, {}, []],
  ['a place before the start', { entry }, {}, ['remindMeNotificationPopup']],
  ['a place, and the phone may tell', { entry }, { mayNotify: true }, []],
  ['a place, and the phone has not answered', { entry }, { mayNotify: undefined }, []],
  ['a place in a live contest', { entry, state: 'live' }, {}, []],
  [
    'a place in one that is checked',
    { entry, state: 'review' },
    {},
    ['reviewStatePopUp', 'transparencyIntro'],
  ],
  ['the same, held across', { entry, state: 'review' }, { isUpright: false }, ['transparencyIntro']],
  ['the same, by an invitation', { entry, state: 'review' }, { isInvited: true }, []],
  ['the same, after the hint', { entry, state: 'review' }, { awaitsIntro: false }, ['reviewStatePopUp']],
  ['a prize', { entry: sampleEntry({ cashReward: fromRupees(90) }), state: 'done' }, {}, ['tournamentWon']],
  ['no prize', { entry: sampleEntry({ cashReward: fromRupees(0) }), state: 'done' }, {}, []],
])('%s', (_, contest, changes, expected) => {
  const due = Object.entries(contestNotices)
    .filter(([, { isFor }]) => isFor(sampleContest(contest), { ...viewer, ...changes }))
    .map(([name]) => name);
  // Compares the order as well, so a row must list its names in the order of `contestNotices`,
  // with `reviewStatePopUp` before `transparencyIntro`. An empty list means that no notice at all
  // is due.
  expect(due).toEqual(expected);
});
