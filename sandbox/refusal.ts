/** A refusal that the player reads, so it is a sentence: `throw new Refusal('This tournament is full')`. */
export class Refusal extends Error {}

/** Refuses with the first reason that applies. */
export function refuseWhen(reasons: readonly (readonly [applies: boolean, words: string])[]): void {
  const reason = reasons.find(([applies]) => applies);
  if (reason) throw new Refusal(reason[1]);
}

/** The only words by which the app understands that it has to sign in again. */
export const loginAgain = () => new Refusal('Oops! Please login again');

/** The only words by which the app understands that what it asks for does not exist. */
export const notThere = () => new Refusal('sql: no rows in result set');
