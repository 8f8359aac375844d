import type { Json } from '../../models/kit/kinds.ts';

/** What one answer of the server tells of a contest. */
export interface Told {
  /** Its place in the order of asking. */
  readonly asked: number;
  readonly answer: Json;
}

const isObject = (json: unknown): json is Json =>
  typeof json === 'object' && json !== null && !Array.isArray(json);

/** Whether `later` tells all that `earlier` does. */
export const covers = (later: unknown, earlier: unknown): boolean =>
  !isObject(later) ||
  !isObject(earlier) ||
  Object.entries(earlier).every(([key, field]) => Object.hasOwn(later, key) && covers(later[key], field));

/** Adds what was told, in the order of asking and not of answering, and drops what later answers tell anew. */
export function addNews(news: readonly Told[], added: Told): readonly Told[] {
  const ordered = [...news, added].sort((a, b) => a.asked - b.asked);
  return ordered.filter(
    ({ answer }, place) => !ordered.slice(place + 1).some((later) => covers(later.answer, answer)),
  );
}

export function layOver(earlier: unknown, later: unknown): unknown {
  if (!isObject(earlier) || !isObject(later)) return later;
  const both: Record<string, unknown> = { ...earlier };
  for (const [key, field] of Object.entries(later)) both[key] = layOver(both[key], field);
  return both;
}

/** The newest word on each field. Answers differ in the fields that they were asked for. */
export const newestOf = (news: readonly Told[]): unknown =>
  news.map(({ answer }) => answer as unknown).reduce(layOver, {});
