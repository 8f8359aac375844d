/*
 * Describes what staff can do to a show as `Action` objects, which the staff menu hands to its
 * keys. An action carries its label, the role it needs, how it is sent and, where it has them, a
 * question to ask and words to say. Starting a show posts straight to an address with the
 * session's token, while the others send an operation through the API client.
 */
import { apiBaseAddress } from '../../api/apiBaseAddress.ts';
import { apiProvider } from '../../api/client.ts';
import { Failure, UnhandledException } from '../../api/failures.ts';
import { httpProvider } from '../../platform/http.ts';
import { authTokenProvider } from '../../services/session/authToken.ts';
import type { Action } from '../../user/actions/action.ts';
import {
  addBotsToTwistTournament,
  pauseTwistTournament,
  resetAllBots,
  resumeTwistTournament,
} from '../operations.ts';
import type { TwistTournament } from '../records.ts';

/**
 * The start bypasses the API client, so it sets its own limit: 20 seconds.
 */
const ANSWERS_WITHIN_MS = 20_000;

/** Without an answer it is unknown whether the server has done it. */
function reportLost(cause: unknown): never {
  throw Object.assign(new UnhandledException(), { outcomeUnknown: true, cause });
}

/**
 * The variables that name a show to the server; an id that is null goes out as an empty string.
 */
const named = ({ id }: TwistTournament) => ({ tournamentID: id ?? '' });

export const startGame: Action<TwistTournament> = {
  name: 'startTournamentWithService',
  label: () => 'Start Game',
  role: 'staff',
  asks: ({ playerCount }) => `Start now with ${playerCount} players?`,
  async send(container, { id }) {
    const address = `${apiBaseAddress}/twist_start_tournament_with_service?tournamentId=${encodeURIComponent(id ?? '')}`;
    const request = {
      headers: { authorization: `Bearer ${container.read(authTokenProvider)}` },
      body: '',
      signal: AbortSignal.timeout(ANSWERS_WITHIN_MS),
    };
    // `reportLost` catches a post that was rejected, a timeout included. An answer with an error
    // status does resolve, so the next line handles it: there the server has spoken and the
    // outcome is known.
    const { status, text } = await container.read(httpProvider).post(address, request).catch(reportLost);
    if (status >= 400) throw new Failure(text, 'the start of a show');
  },
};

export const addBots: Action<TwistTournament> = {
  name: 'addBotsToTwistTournament',
  label: () => 'Add Bots',
  role: 'staff',
  send: (container, show) => container.read(apiProvider).send(addBotsToTwistTournament, named(show)),
  says: () => 'The bots are in',
};

export const resetBots: Action<TwistTournament> = {
  name: 'resetAllBots',
  label: () => 'Reset All Bots',
  role: 'staff',
  asks: () => 'Take all bots out of the waiting shows?',
  send: (container) => container.read(apiProvider).send(resetAllBots, {}),
  says: () => 'The bots are out',
};

export const pauseOrResume: Action<TwistTournament> = {
  name: 'pauseOrResumeTwistTournament',
  // The label can be asked for without a show and then reads 'Pause Game'.
  label: (show) => (show?.pausedAt ? 'Resume Game' : 'Pause Game'),
  role: 'staff',
  send: (container, show) =>
    container
      .read(apiProvider)
      .send(show.pausedAt ? resumeTwistTournament : pauseTwistTournament, named(show)),
  // The words go by the show as it stood before the request: a `pausedAt` that was set means that
  // it has just been resumed.
  says: ({ pausedAt }) => (pausedAt ? 'The game goes on' : 'The game is paused'),
};
