import { type Contest, layOver } from '../contest.ts';

/** What one answer of the server tells of a contest. */
export interface Told {
  /** Its place in the order of asking. */
  readonly asked: number;
  readonly contest: Contest;
}

const fieldsOf = (contest: Contest) => Object.keys(contest).sort().join();

/** Adds what was told, in the order of asking and not of answering. Of alike requests only the last one counts. */
export function addNews(news: readonly Told[], added: Told): readonly Told[] {
  const ordered = [...news, added].sort((a, b) => a.asked - b.asked);
  const last = new Map(ordered.map((told) => [fieldsOf(told.contest), told]));
  return ordered.filter((told) => last.get(fieldsOf(told.contest)) === told);
}

/** The newest word on each field. */
export const newestOf = (news: readonly Told[]): Contest =>
  news.map(({ contest }) => contest).reduce(layOver);
