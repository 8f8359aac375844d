import { type Contest, layOver } from '../contest.ts';

/** What one answer of the server tells of a contest. */
export interface Told {
  /** Counts up with each request, so that a late answer is known as one. */
  readonly asked: number;
  readonly contest: Contest;
}

const fieldsOf = (contest: Contest) => Object.keys(contest).sort().join();

/**
 * Adds an answer, in the order in which the requests were sent. Of several answers with the same fields only the latest is
 * kept.
 */
export function addNews(news: readonly Told[], added: Told): readonly Told[] {
  const ordered = [...news, added].sort((a, b) => a.asked - b.asked);
  const last = new Map(ordered.map((told) => [fieldsOf(told.contest), told]));
  return ordered.filter((told) => last.get(fieldsOf(told.contest)) === told);
}

/** The newest word on each field. */
export const newestOf = (news: readonly Told[]): Contest =>
  news.map(({ contest }) => contest).reduce(layOver);
