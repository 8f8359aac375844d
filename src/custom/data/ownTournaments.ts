/*
 * Gets the player's own tournaments by fetching one page without a search and keeping those whose
 * creator is the current user. This relies on the server putting them first.
 */
import type { SendOptions } from '../../api/executor.ts';
import { futureProvider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import type { Contest } from '../../contests/contest.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { followsMoney } from '../../wallet/balance/moneyEpoch.ts';
import { fetchTournaments } from './fetchTournaments.ts';

/** The tournaments that the player has created, the newest first. */
export async function fetchOwnTournaments(ref: Reader, options?: SendOptions): Promise<Contest[]> {
  const { edges } = await fetchTournaments(ref, {}, options);
  // Read after the answer has come, so the id is that of the player signed in by then.
  const ownId = ref.read(currentUserStateNotifierProvider)?.id;
  return edges.map(({ node }) => node).filter(({ creator }) => creator?.id === ownId);
}

export const ownTournamentsProvider = futureProvider(
  'ownTournamentsProvider',
  (ref) => fetchOwnTournaments(ref),
  followsMoney,
);
