import { apiProvider } from '../../api/client.ts';
import type { SendOptions } from '../../api/executor.ts';
import { futureProvider } from '../../container/providers.ts';
import type { Ref } from '../../container/ref.ts';
import type { Contest } from '../../contests/contest.ts';
import { contestNewsProvider } from '../../contests/data/contestNews.ts';
import { GetCustomContestOpts } from '../../models/inputs.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { getCustomContests } from '../operations.ts';

/** Asks for the tournaments that the player has made. They stand at the top of the list, the newest first. */
export async function fetchOwnTournaments(ref: Pick<Ref, 'read'>, options?: SendOptions): Promise<Contest[]> {
  const news = ref.read(contestNewsProvider);
  const asked = news.mark();
  const variables = { opts: GetCustomContestOpts({}) };
  const { edges } = await ref.read(apiProvider).send(getCustomContests, variables, options);
  const ownId = ref.read(currentUserStateNotifierProvider)?.id;
  const own = edges.map(({ node }) => node).filter(({ creator }) => creator?.id === ownId);
  for (const contest of own) news.take(contest, asked);
  return own;
}

export const ownTournamentsProvider = futureProvider('ownTournamentsProvider', (ref) =>
  fetchOwnTournaments(ref),
);
