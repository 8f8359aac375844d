/*
 * Turns requests about twist tournaments into calls on `world.shows`, which holds all the state;
 * nothing is kept here. Players' wishes act for the viewer who sent them, and staff mutations are
 * wrapped in `forStaff`. The address gets a bare request, so it finds the sender and checks for
 * staff itself.
 */
import { micros } from '../../src/twist/micros.ts';
import { isStaff } from '../accounts/account.ts';
import { feeBreakUp } from '../ledger/entryFee.ts';
import type { Part } from '../part.ts';
import { Refusal } from '../refusal.ts';
import { senderOf } from '../senderOf.ts';
import { forStaff } from '../staff/forStaff.ts';
import { countChange } from './boards.ts';
import { missingPlayers } from './shows.ts';

interface Named {
  readonly tournamentID: string;
}

export const twistPart: Part = {
  queries: {
    getTwistTournamentEntryFeeBreakup: (wish, { world, viewer }) =>
      feeBreakUp(world.shows.feeSplitFor(wish, viewer.id)),
  },
  mutations: {
    joinTwistTournament: (wish, { world, viewer }) => world.shows.join(viewer, wish).id,
    leaveTwistTournament: ({ tournamentID }, { world, viewer }) => {
      world.shows.leave(viewer, tournamentID);
      return true;
    },
    updateTournamentScore: ({ opts: { tournamentID, updatedAt, ...change } }, { world, viewer, phone }) => {
      const show = world.shows.get(tournamentID);
      if (!show.players.has(viewer.id)) throw new Refusal('You are not in this tournament');
      // `phone` and `at` stand after the spread, so fields of the same name in the change cannot
      // replace them.
      return countChange(world, show, viewer.id, { ...change, phone, at: micros.read(updatedAt) });
    },
    pauseTwistTournament: forStaff(({ tournamentID }: Named, { world: { shows } }) =>
      shows.pause(shows.get(tournamentID)),
    ),
    resumeTwistTournament: forStaff(({ tournamentID }: Named, { world: { shows } }) =>
      shows.resume(shows.get(tournamentID)),
    ),
    addBotsToTwistTournament: forStaff(
      ({ tournamentID, count }: Named & { count?: number | null }, { world: { shows } }) => {
        const show = shows.get(tournamentID);
        // Without a count, as many bots come as the show lacks for its start: with 3 of 5 players
        // in, that is 2. A count of 0 stays 0, because only null and undefined fall back.
        shows.addBots(show, count ?? missingPlayers(show));
      },
    ),
    resetAllBots: forStaff((_, { world }) => world.shows.resetBots()),
    // Prizes follow the number of players by themselves.
    recalculateTwistTournamentConfigPrizePool: forStaff(() => {}),
  },
  addresses: {
    '/twist_start_tournament_with_service': (request, world) => {
      const { viewer } = senderOf(world, request);
      if (!viewer || !isStaff(viewer)) return new Response('Only staff can do this', { status: 403 });
      try {
        world.shows.start(world.shows.get(new URL(request.url).searchParams.get('tournamentId') ?? ''));
      } catch (error) {
        // Whatever `get` or `start` throws ends here as a 409 with its message, for example when
        // the show has begun already or nobody is in it.
        return new Response(error instanceof Error ? error.message : '', { status: 409 });
      }
      return new Response(null, { status: 204 });
    },
  },
  commands: {
    /**
     * { bots, startsInSeconds, …fields of a configuration }: opens a tournament that begins at its time, or without one
     * when enough players are in, and answers its id. No other players join by themselves. What is missing is as usual:
     * {"command": "openTwist", "bots": 3, "entryFee": 10, "gameIds": ["colorClash"], "rounds": [{"playTimeInSeconds": 20}]}.
     */
    openTwist: ({ bots = 0, startsInSeconds, ...config }, world) => {
      const { shows } = world;
      // The key is left out rather than set to a time, because `open` takes a given start as the
      // sign of a scheduled show. With 20 seconds the start is 20,000 ms from now.
      const startsAt =
        startsInSeconds === undefined
          ? {}
          : { scheduledStartsAt: world.now() + Number(startsInSeconds) * 1000 };
      const show = shows.open({ config, ...startsAt });
      shows.addBots(show, Number(bots));
      return { id: show.id };
    },
  },
};
