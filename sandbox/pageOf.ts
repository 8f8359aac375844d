import { Refusal } from './refusal.ts';

interface PageArgs {
  readonly first?: number | null;
  readonly after?: string | null;
}

/**
 * One page of a list. It goes on after a thing, not after a number: what is added at the top between two
 * pages neither hides nor repeats anything.
 */
export function pageOf<T extends { readonly id: string }>(
  things: readonly T[],
  page: PageArgs | null | undefined,
) {
  const { first, after } = page ?? {};
  const last = after ? things.findIndex(({ id }) => id === after) : -1;
  if (after && last < 0) throw new Refusal('This list has changed. Load it again from the top');
  const start = last + 1;
  const end = start + (first ?? 15);
  const edges = things.slice(start, end).map((node) => ({ node, cursor: node.id }));
  return {
    edges,
    pageInfo: {
      hasNextPage: end < things.length,
      hasPreviousPage: start > 0,
      startCursor: edges[0]?.cursor ?? '',
      endCursor: edges.at(-1)?.cursor ?? '',
    },
  };
}
