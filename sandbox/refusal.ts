/** A refusal that the player reads, so it is a sentence: `throw new Refusal('This tournament is full')`. */
export class Refusal extends Error {}

/** The only words by which the app understands that it has to sign in again. */
export const loginAgain = () => new Refusal('Oops! Please login again');
