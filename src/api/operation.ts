import type { Shape } from '../models/kit/record.ts';

/** One operation of the API. Everything else about a request is derived from its row in the table. */
export interface Operation<Variables, Answer> {
  readonly name: string;
  readonly kind: 'query' | 'mutation' | 'subscription';
  /** Where the answer stands in the data map; empty when it is the whole map. */
  readonly root: string;
  readonly document: string;
  /** How often a request may be tried; a caller may ask for another number. */
  readonly attempts: number;
  /** A mutation that may be sent again after its answer got lost. Queries always may. */
  readonly repeatable: boolean;
  /** May be sent while nobody is signed in. No other operation is. */
  readonly isOpen: boolean;
  /** The app has to understand its refusals, which otherwise come in the player's language. */
  readonly asksInEnglish: boolean;
  /** What is posted as "variables"; fails with the text for a missing one. */
  readonly variables: (given: Variables) => Readonly<Record<string, unknown>>;
  /** Reads what stands under `root`. */
  readonly read: (answer: unknown) => Answer;
  /** The variables with their kinds, for tools. */
  readonly declared?: Shape;
}

/** For code that only hands it on. */
export type AnyOperation = Operation<never, unknown>;

/** The same operation with another reader, for records that belong to one feature. */
export const answeredBy = <Variables, Answer>(
  operation: Operation<Variables, unknown>,
  read: (answer: unknown) => Answer,
): Operation<Variables, Answer> => ({ ...operation, read });
