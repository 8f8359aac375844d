/** A failure whose message is a sentence for the player. Features derive their own from it. */
export class Failure extends Error {
  /**
   * Of a mutation whose answer got lost: it may have taken effect. Read the state anew before you offer
   * to try again. `isOutcomeUnknown` tells it of any error.
   */
  outcomeUnknown = false;

  override toString(): string {
    return this.message;
  }
}

const failure = <const Name extends string>(name: Name, text: string) =>
  class extends Failure {
    // Written out, because a build shortens the names of classes.
    override readonly name: Name = name;
    constructor() {
      super(text);
    }
  };

const GENERAL = 'Something went wrong, Please try again';
const TOO_MANY = 'Your app is making too many calls. Please try again after some time';
const TOO_OLD = 'You are using an older version of the app. Please download the latest version and retry';
const MAINTENANCE = 'Server under maintainance. Please retry after some time';
const TIMEOUT = 'Connection timed out. Please check your internet and try again.';

export class UnhandledException extends failure('UnhandledException', GENERAL) {}
export class UserNotFoundException extends failure('UserNotFoundException', 'Current user not found') {}
export class ResourceNotFoundException extends failure(
  'ResourceNotFoundException',
  'Resource does not exist',
) {}
export class TooManyRequestsException extends failure('TooManyRequestsException', TOO_MANY) {}
export class ServerErrorException extends failure('ServerErrorException', 'Server unhandled exception') {}
export class TimeoutException extends failure('TimeoutException', TIMEOUT) {
  override outcomeUnknown = true;
}
export class UnauthorizedRetryException extends failure(
  'UnauthorizedRetryException',
  'Unauthorized user found (will retry)',
) {}

export class UnauthorizedException extends failure('UnauthorizedException', 'Unauthorized user found') {
  /** `sessionIsOver`: the sign-in screen is opening already, and there is nothing to tell the player. */
  constructor(readonly sessionIsOver = false) {
    super();
  }
}

export class AppTooOldException extends failure('AppTooOldException', TOO_OLD) {
  constructor(readonly minVersion: number | undefined) {
    super();
  }
}

export class MaintenanceException extends failure('MaintenanceException', MAINTENANCE) {
  /** `retryAfter` in seconds. */
  constructor(readonly retryAfter: number | undefined) {
    super();
  }
}

export class PhoneNumberLinkedException extends failure(
  'PhoneNumberLinkedException',
  'You have already linked this number to another Tarvelin account',
) {}
export class RewardAlreadyClaimedException extends failure(
  'RewardAlreadyClaimedException',
  'Reward already claimed',
) {}
export class UserInCashBattleException extends failure(
  'UserInCashBattleException',
  'You cannot change your game when part of an active tournament.',
) {}

export interface GraphqlError {
  readonly message: string;
  readonly path?: readonly (string | number)[];
}

/** The server has refused, with a sentence of its own. */
export class GraphqlErrorsException extends Failure {
  override readonly name = 'GraphqlErrorsException';
  constructor(readonly errors: readonly GraphqlError[]) {
    super(errors[0]?.message);
  }
}

/** The server has understood and said no, in whatever words. */
export const isRefusal = (error: unknown): boolean =>
  [GraphqlErrorsException, UserNotFoundException, ResourceNotFoundException].some(
    (refusal) => error instanceof refusal,
  );

/** What the player reads. Show nothing when it is empty. */
export function failureText(error: unknown): string {
  if (error instanceof UnauthorizedException && error.sessionIsOver) return '';
  return error instanceof Failure ? error.message : GENERAL;
}

export const isOutcomeUnknown = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && 'outcomeUnknown' in error && error.outcomeUnknown === true;
