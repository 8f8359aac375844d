import type { Account } from './accounts/account.ts';
import type { World } from './world.ts';

export interface Asked {
  readonly world: World;
  /** Who asks. Reading it without a valid token refuses the request. */
  readonly viewer: Account;
  /** The phone from which they ask. */
  readonly phone: string;
}

/**
 * Answers one root field of the schema. In what it returns, a property may be a function: it is called
 * only when the field is selected, with `(args, asked)`.
 */
// biome-ignore lint/suspicious/noExplicitAny: the schema has checked the arguments before they come here.
export type Field = (args: any, asked: Asked) => unknown;

/** A live stream: yields a new answer to the field at each change. */
// biome-ignore lint/suspicious/noExplicitAny: the schema has checked the arguments before they come here.
type Stream = (args: any, asked: Asked) => AsyncIterable<unknown>;

/** A field of `User` that another part of the world knows. A user is always an account. */
// biome-ignore lint/suspicious/noExplicitAny: the schema has checked the arguments before they come here.
export type UserField = (account: Account, args: any, asked: Asked) => unknown;

/** A part of the world: the fields it answers, the commands it adds to the control address, and its own addresses. */
export interface Part {
  readonly queries?: Readonly<Record<string, Field>>;
  readonly mutations?: Readonly<Record<string, Field>>;
  readonly subscriptions?: Readonly<Record<string, Stream>>;
  readonly userFields?: Readonly<Record<string, UserField>>;
  readonly commands?: Readonly<Record<string, (args: Record<string, unknown>, world: World) => unknown>>;
  /** What lies beside the API, such as pictures. */
  readonly addresses?: Readonly<Record<string, (request: Request, world: World) => Response>>;
}
