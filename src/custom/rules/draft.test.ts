/*
 * Checks the rules for a draft: the shares of the pool, the faults of each field, the start, the
 * finished request and the handling of the server's figures. The time is always passed in, so no
 * result depends on when the tests run. Faults are compared as English sentences, so a changed
 * text fails here just as a changed limit does.
 */
import { describe, expect, test } from 'vitest';
import { poolOf } from '../../contests/rules/poolOf.ts';
import { CreateAndScheduleUserCreatedContestOpts } from '../../models/inputs.ts';
import { createRemoteConfig } from '../../services/config/config.ts';
import { textsIn } from '../../services/language/localization.ts';
import { formatDate } from '../../ui/text/formatDate.ts';
import { fromRupees, toRupees } from '../../value/paise.ts';
import { CustomTournamentInfo, changed, withProposal } from '../customTournamentInfo.ts';
import { creationOf } from './creationOf.ts';
import { type Field, faultsOf } from './faults.ts';
import { limitsOf } from './limits.ts';
import { atTime, onDayOf, startOf } from './start.ts';

const say = textsIn('en-US');
/**
 * Made from a config that is given nothing, so the edges tested below are its default limits.
 */
const limits = limitsOf(createRemoteConfig());
/** The tests run in India. */
const at = (time: string, day = '2026-03-10') => Date.parse(`${day}T${time}+05:30`);
/**
 * The `now` for the faults and the request. A start at 12:14:59 is one second short of the 15
 * minutes' notice.
 */
const noon = at('12:00');
/**
 * Fields that a test does not name keep their defaults, so each case shows just what it is about.
 */
const draft = (changes: Partial<CustomTournamentInfo> = {}) => CustomTournamentInfo(changes);
const ofRupees = (rupees: number) => ({ entryFee: fromRupees(rupees) });

test('the cut of ₹250 is shared, and an odd paisa is the platform’s', () => {
  const figures = (rupees: number, joined: number) => {
    const pool = poolOf(draft(ofRupees(rupees)), joined);
    return [pool.creatorTakeAmount, pool.serviceTakeAmount, pool.actualNetPrizePool].map(toRupees);
  };
  // 25 players at ₹10 pay ₹250. The cut of 15% is ₹37.50, which makes ₹18.75 for each side and
  // leaves ₹212.50.
  expect(figures(10, 25)).toEqual([18.75, 18.75, 212.5]);
  // One player at ₹7 gives a cut of 105 paise. It cannot be halved, so the creator gets 52 and the
  // service 53, and 595 remain.
  expect(figures(7, 1)).toEqual([0.52, 0.53, 5.95]);
});

describe('faults', () => {
  // Each limit is tried on both sides, and undefined means no fault. The name is measured without
  // its outer spaces, so '  abcd ' has 4 characters. The tiers may come in any order, but must not
  // leave a gap: bronze and gold miss silver. The closed hours include 02:00 and end before 08:00.
  test.each<[Field, Partial<CustomTournamentInfo>, string | undefined]>([
    ['fee', ofRupees(4), 'The entry fee must be ₹5 or MORE.'],
    ['fee', ofRupees(5), undefined],
    ['fee', ofRupees(200), undefined],
    ['fee', ofRupees(201), 'Entry fee must be ₹200 or LESS.'],
    ['players', { playersCount: 2 }, 'The number of players must be 3 or MORE.'],
    ['players', { playersCount: 3 }, undefined],
    ['players', { playersCount: 200 }, undefined],
    ['players', { playersCount: 201 }, 'The number of players must be 200 or LESS.'],
    ['name', { tournamentName: ' ' }, 'Tournament name is required.'],
    ['name', { tournamentName: '  abcd ' }, 'Tournament name must be at least 5 characters.'],
    ['name', { tournamentName: 'abcde' }, undefined],
    ['tiers', { supportedTiers: ['gold'] }, 'Select at least 2 tiers'],
    ['tiers', { supportedTiers: ['bronze', 'gold'] }, 'Select consecutive tiers. Example: Silver and Gold'],
    ['tiers', { supportedTiers: ['gold', 'bronze', 'silver'] }, undefined],
    ['duration', { duration: 15 }, 'Oops! Min tournament duration is 20 mins'],
    ['duration', { duration: 20 }, undefined],
    ['duration', { duration: 300 }, undefined],
    ['duration', { duration: 305 }, 'Oops! Max tournament duration is 5hrs/300 mins'],
    [
      'start',
      { startTime: at('12:14:59') },
      'Give your players a heads-up! Set the\ntournament start time at least 15 mins ahead',
    ],
    ['start', { startTime: at('12:15') }, undefined],
    [
      'start',
      { startTime: at('02:00', '2026-03-11') },
      "You can't schedule a tournament between 2 am & 8 am",
    ],
    [
      'start',
      { startTime: at('07:59', '2026-03-11') },
      "You can't schedule a tournament between 2 am & 8 am",
    ],
    ['start', { startTime: at('08:00', '2026-03-11') }, undefined],
    ['start', {}, undefined],
  ])('%s: %o', (field, changes, expected) => {
    // Only the field under test is looked at, so faults in the other fields of the draft do not
    // matter. A fault is a list of arguments for `say`.
    const fault = faultsOf(draft(changes), noon, limits)[field];
    expect(fault && say(...fault)).toBe(expected);
  });
});

// The times fit a start 20 minutes ahead, rounded up to five: 14:02 gives 14:22 and so 14:25. From
// 01:45 that would be 02:05, in the closed hours, so it moves to 08:00. From 23:50 it passes
// midnight.
test.each([
  ['14:02', '02:25 PM'],
  ['14:06', '02:30 PM'],
  ['01:45', '08:00 AM'],
  ['23:50', '12:10 AM'],
])('untouched at %s, the start is %s', (now, start) => {
  expect(formatDate(startOf(draft(), at(now), limits), 'hh:mm a', say)).toBe(start);
});

test('a day and a time are chosen apart, across the end of a year', () => {
  // The time comes from the first value and the date from the second, whose own 00:10 is ignored.
  // That moment is still 31 December in UTC, so the day has to be taken in local time.
  const evening = onDayOf(at('21:30', '2026-12-30'), at('00:10', '2027-01-01'));
  expect(evening).toBe(at('21:30', '2027-01-01'));
  // Only the part that is named changes: the minutes become 5, and the hour stays 21.
  expect(atTime(evening, { minutes: 5 })).toBe(at('21:05', '2027-01-01'));
});

test('the request holds all that was chosen', () => {
  const creation = creationOf(
    draft({ tournamentName: 'Mohalla ', supportedMap: 'livik', playersCount: 3, startTime: at('18:30') }),
    noon,
    limits,
  );
  // Compares the written form. 18:30 in India is 13:00 in UTC, and a tournament of 3 needs all 3.
  // The mode and winnersPercentage are not set by creationOf, so they come from the records
  // themselves.
  expect(CreateAndScheduleUserCreatedContestOpts.write(creation)).toMatchObject({
    name: 'Mohalla',
    startsAt: '2026-03-10T13:00:00.000Z',
    duration: { totalRunningTimeInMins: 20 },
    size: { totalSize: 3, minimumSize: 3 },
    financeOpts: { takeRate: 0.15, winnersPercentage: 0 },
    supportedGameModeMaps: [{ name: 'Classic-Ranked - Livik', mode: 'classic-ranked', map: 'livik' }],
  });
});

test('the server’s figures stand for the terms they were asked with', () => {
  const terms = draft();
  const prizes = [{ minRank: 1, maxRank: 1, cashReward: 200 }];
  const proposal = poolOf(terms, 25);
  const proposed = withProposal(terms, terms, proposal);
  // toBe asks for the very same object: the proposal is stored as it is, not copied.
  expect(proposed.prizePoolBreakUp).toBe(proposal);
  // The prizes are put in by way of the written form, so they pass through the reader like stored
  // data.
  const dealt = CustomTournamentInfo.read({
    ...CustomTournamentInfo.write(proposed),
    customRewardsSplit: prizes,
  });
  // The name has no part in the money, so the prizes stay.
  expect(changed(dealt, { tournamentName: 'Cup' }).customRewardsSplit).toHaveLength(1);
  // Another fee makes the pool and the split wrong, so both are cleared.
  const dearer = changed(dealt, ofRupees(11));
  expect(dearer).toMatchObject({ prizePoolBreakUp: null, customRewardsSplit: [] });
  // A proposal for the old terms may arrive after the fee has changed. It is ignored, and the
  // draft comes back as the same object.
  expect(withProposal(dearer, terms, proposal)).toBe(dearer);
});

// The duration is written in microseconds: 20 minutes are 1,200,000,000. A start that was not
// chosen is written as null, not as the time worked out for it.
test('a fresh draft is written as the phone keeps it', () => {
  expect(CustomTournamentInfo.write(draft())).toMatchObject({
    startTime: null,
    duration: 1_200_000_000,
    supportedTiers: [],
    isPublicContest: true,
  });
});
