import { HOUR_MS } from '../../src/value/moment.ts';
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import { ISHAAN } from '../accounts/players.ts';
import type { ContestState } from '../contests/contest.ts';
import type { World } from '../world.ts';
import { openTournament } from './tournament.ts';

/** Enough for several pages of the list. */
const COUNT = 40;
const DIGITS = '34679';
const MAPS = ['erangel', 'livik', 'nusa'];
/** Most can still be joined, and every state is there. */
const STATES: readonly ContestState[] = [
  'live',
  'in_review',
  'done',
  'cancelled',
  'paused',
  'full',
  'bo_x_live_counting_down_to_end',
];

/** The codes of the seeded tournaments, from 1 on: "CUPA34". */
export const seededCode = (number: number): string =>
  `CUP${'ACD'[Math.floor(number / 25)]}${DIGITS[Math.floor(number / 5) % 5]}${DIGITS[number % 5]}`;

/** The tournaments that the seeded organiser has made: every third is private. */
export function seedTournaments(world: World): void {
  addTournaments(world, 1, COUNT);
}

/** More of the same kind, by their numbers. */
export function addTournaments(world: World, first: number, last: number): void {
  const host = accountWithPhone(world, ISHAAN);
  for (let number = first; number <= last; number++) {
    const state = number % 5 === 0 ? STATES[(number / 5 - 1) % STATES.length]! : 'open';
    const hasBegun = state !== 'open' && state !== 'full';
    const isPublic = number % 3 !== 0;
    const input = {
      name: number === 1 ? "Ishaan's :cup: ~1~" : `Ishaans cup ${number}`,
      startsAt: new Date(world.now() + (hasBegun ? -HOUR_MS / 2 : number * HOUR_MS)).toISOString(),
      duration: { totalRunningTimeInMins: 60 },
      size: { totalSize: 10, minimumSize: 5 },
      entryFee: 5 + ((number - 1) % 196),
      financeOpts: { takeRate: 0.2 },
      supportedGameModeMaps: [{ map: MAPS[number % MAPS.length]! }],
      supportedBGMITiers: ['silver', 'gold', 'platinum'],
      privateGroupLinks: ['https://discord.gg/ishaan'],
      isPublicContest: isPublic,
      customRewardsSplit: [],
    };
    const players = { open: 2, full: 10 }[state as string] ?? 8;
    openTournament(world, host, input, {
      ...(number <= COUNT && { code: seededCode(number) }),
      firstState: state,
      bots: players,
      botsAtFirst: players,
      cancellationReason: 'Too few players joined this tournament',
    });
  }
}
