/*
 * Requests tournaments that players have created, and passes the contests in the answer to the
 * contest news on the way to the caller.
 */
import { apiProvider } from '../../api/client.ts';
import type { SendOptions } from '../../api/executor.ts';
import type { PageArgs } from '../../api/pagedList.ts';
import type { Reader } from '../../container/ref.ts';
import { contestNewsProvider } from '../../contests/data/contestNews.ts';
import { GetCustomContestOpts } from '../../models/inputs.ts';
import { getCustomContests } from '../operations.ts';

interface Wanted {
  readonly page?: PageArgs;
  readonly search?: string;
}

/** A page of the tournaments that players have created. The viewer's own come first. */
export function fetchTournaments(ref: Reader, wanted: Wanted, options?: SendOptions) {
  // Takes the search out and leaves the rest as it is: `{ page, search }` becomes `{ page, opts
  // }`, and `{}` becomes just `{ opts }`.
  const { search = '', ...page } = wanted;
  const variables = { ...page, opts: GetCustomContestOpts({ searchQuery: search }) };
  return ref.read(contestNewsProvider).learn(
    () => ref.read(apiProvider).send(getCustomContests, variables, options),
    ({ edges }) => edges.map(({ node }) => node),
  );
}
