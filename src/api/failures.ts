import type { Reader } from '../container/ref.ts';
import { english, type Sentence, type TextKey, textsProvider } from '../services/language/localization.ts';
import { holdsPhrase, type ServerPhrase } from './serverPhrases.ts';

/** A failure that tells the player something. Features derive their own from it. */
export class Failure extends Error {
  /**
   * Of a mutation whose answer got lost: it may have taken effect. Read the state anew before you offer
   * to try again. `isOutcomeUnknown` tells it of any error.
   */
  outcomeUnknown = false;

  /**
   * `told`: a sentence of the app, or words of the server, which are shown as they are. Those may quote anybody, so logs,
   * reports and events get a message that only names what the server has `refused`.
   */
  constructor(
    readonly told: Sentence | string | undefined,
    refused = 'a request',
  ) {
    super(typeof told === 'object' ? english(...told) : `The server refuses ${refused}`);
  }

  override toString(): string {
    return this.message;
  }
}

const failure = <const Name extends string>(name: Name, text: TextKey) =>
  class extends Failure {
    // Written out, because a build shortens the names of classes.
    override readonly name: Name = name;
    constructor() {
      super([text]);
    }
  };

export class UnhandledException extends failure('UnhandledException', 'failure.general') {}
export class UserNotFoundException extends failure('UserNotFoundException', 'failure.userNotFound') {}
export class ResourceNotFoundException extends failure('ResourceNotFoundException', 'failure.notFound') {}
export class TooManyRequestsException extends failure('TooManyRequestsException', 'failure.tooManyCalls') {}
export class ServerErrorException extends failure('ServerErrorException', 'failure.server') {}
export class TimeoutException extends failure('TimeoutException', 'failure.timeout') {
  override outcomeUnknown = true;
}

export class UnauthorizedException extends failure('UnauthorizedException', 'failure.unauthorized') {
  /**
   * "token": only the token was refused. "session": the server says that the player has to sign in again.
   * "signedOut": the sign-in screen is opening already, and there is nothing more to tell.
   */
  constructor(readonly what: 'token' | 'session' | 'signedOut' = 'token') {
    super();
  }
}

export class AppTooOldException extends failure('AppTooOldException', 'failure.appTooOld') {
  constructor(readonly minVersion: number | undefined) {
    super();
  }
}

export class MaintenanceException extends failure('MaintenanceException', 'failure.maintenance') {
  /** `retryAfter` in seconds. */
  constructor(readonly retryAfter: number | undefined) {
    super();
  }
}

export class PhoneNumberLinkedException extends failure(
  'PhoneNumberLinkedException',
  'failure.phoneLinked',
) {}
export class RewardAlreadyClaimedException extends failure(
  'RewardAlreadyClaimedException',
  'failure.rewardClaimed',
) {}
export class UserInCashBattleException extends failure('UserInCashBattleException', 'failure.inTournament') {}

export interface GraphqlError {
  readonly message: string;
  readonly path?: readonly (string | number)[];
}

/** The server has refused, with a sentence of its own. */
export class GraphqlErrorsException extends Failure {
  override readonly name = 'GraphqlErrorsException';
  constructor(
    readonly errors: readonly GraphqlError[],
    refused?: string,
  ) {
    super(errors[0]?.message, refused);
  }
}

/** The server has understood and said no, in whatever words. */
export const isRefusal = (error: unknown): boolean =>
  [GraphqlErrorsException, UserNotFoundException, ResourceNotFoundException].some(
    (refusal) => error instanceof refusal,
  );

/** Whether the server has refused with this phrase. */
export const isRefusedWith = (error: unknown, phrase: ServerPhrase): boolean =>
  error instanceof GraphqlErrorsException && error.errors.some(({ message }) => holdsPhrase(message, phrase));

/** Only the server's own words end a session. A plain 401 may come from a proxy in front of it. */
export const saysSessionIsOver = (error: unknown): boolean =>
  error instanceof UserNotFoundException ||
  (error instanceof UnauthorizedException && error.what === 'session');

/** What the player reads, in their language. Show nothing when it is empty. */
export function failureText(error: unknown, ref: Reader): string {
  if (error instanceof UnauthorizedException && error.what === 'signedOut') return '';
  const told = error instanceof Failure ? error.told : (['failure.general'] as const);
  return typeof told === 'object' ? ref.read(textsProvider)(...told) : (told ?? '');
}

export const isOutcomeUnknown = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && 'outcomeUnknown' in error && error.outcomeUnknown === true;
