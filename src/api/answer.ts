/*
 * Turns an HTTP answer of the API into its data map, or throws the failure that fits. A usable
 * answer goes from its status and body on to the check of its GraphQL errors, and anything else is
 * sorted by status and headers. Either way a thrown failure carries outcomeUnknown, which tells
 * whether the operation may have been carried out although no proper answer came.
 */
import type { Json } from '../models/kit/kinds.ts';
import type { HttpAnswer } from '../platform/http.ts';
import { appLogger } from '../services/log/log.ts';
import {
  AppTooOldException,
  type Failure,
  type GraphqlError,
  GraphqlErrorsException,
  MaintenanceException,
  ResourceNotFoundException,
  ServerErrorException,
  TooManyRequestsException,
  UnauthorizedException,
  UnhandledException,
  UserNotFoundException,
} from './failures.ts';
import { holdsPhrase } from './serverPhrases.ts';

const isObject = (value: unknown): value is Json =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Cuts fractions off, so 812.9 gives 812. A number written as text, such as "60", gives undefined.
 */
const whole = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) ? Math.trunc(value) : undefined;

/**
 * Valid JSON that is no object, such as a list or null, counts as no body, just like broken text.
 */
export function parseObject(text: string): Json | undefined {
  try {
    const value: unknown = JSON.parse(text);
    return isObject(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** The data map of an answer; empty when there is none. Anything else is thrown as a failure. */
export function dataOf({ status, headers, text }: HttpAnswer, operation: string): Json {
  const body = parseObject(text);
  // A status of 200 is not enough: a network's own HTML page can come with it, and is refused here
  // for want of data or errors.
  const isUsable = status >= 200 && status <= 299 && body && ('data' in body || 'errors' in body);
  if (!isUsable) {
    // With 3xx and 4xx the request was turned down. A 5xx, or a 2xx with an unusable body, leaves
    // open whether it took effect.
    const isAnswered = status >= 300 && status < 500;
    const failure = refusal(status, headers, body);
    failure.outcomeUnknown = !isAnswered;
    if (failure instanceof UnhandledException && status !== 403)
      appLogger.error(`GQL link exception while running ${operation}`, `Status ${status}`);
    throw failure;
  }
  return dataOfResponse(body, operation);
}

/** The same for one response of the API, however it came. */
export function dataOfResponse({ data, errors }: Json, operation: string): Json {
  if (Array.isArray(errors) && errors.length > 0) {
    const failure = graphqlFailure(errors, operation);
    // It has been carried out, and only a part of the answer could not be made.
    failure.outcomeUnknown = errors.some(({ path }: GraphqlError) => path && path.length > 1);
    throw failure;
  }
  return isObject(data) ? data : {};
}

/** Only the first error counts, and the server's words are all there is to tell them apart. */
function graphqlFailure(errors: readonly GraphqlError[], operation: string): Failure {
  const paths = errors.map(({ path }) => path?.join('.') ?? 'no path');
  const refused = `${operation} (${paths.join(', ')})`;
  appLogger.error(`GQL Exception(s) while running ${refused}`);
  const message = String(errors[0]?.message);
  if (holdsPhrase(message, 'userNotFound')) return new UserNotFoundException();
  if (holdsPhrase(message, 'nothingFound')) return new ResourceNotFoundException();
  if (holdsPhrase(message, 'sessionIsOver')) return new UnauthorizedException('session');
  return new GraphqlErrorsException(errors, refused);
}

/**
 * The order matters: 503 has to be caught before the range of server errors. A plain 500 is
 * outside that range and ends as unhandled.
 */
export function refusal(status: number, headers: Headers, body: Json | undefined): Failure {
  if (status === 429) return new TooManyRequestsException();
  if (status === 401) return new UnauthorizedException();
  if (status === 403 && body?.error === 'app-too-old') {
    return new AppTooOldException(isObject(body.details) ? whole(body.details.minVersion) : undefined);
  }
  if (status === 503) return new MaintenanceException(retryAfter(headers, body));
  if (status > 500 && status <= 599) return new ServerErrorException();
  return new UnhandledException();
}

/**
 * A body that is an object decides alone, and the header is then not read. Header text must be
 * digits only, so "60" gives 60 and a date gives undefined.
 */
function retryAfter(headers: Headers, body: Json | undefined): number | undefined {
  if (body) return whole(Object.entries(body).find(([key]) => key.toLowerCase() === 'retry-after')?.[1]);
  const header = headers.get('retry-after') ?? '';
  return /^\s*\d+\s*$/.test(header) ? Number(header) : undefined;
}
