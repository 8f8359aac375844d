/*
 * Builds the HTTP request of a GraphQL operation and sends it once. The caller first makes the
 * request with requestOf, giving token and abort signal, and hands it to post, which passes the
 * answer through dataOf. Errors leave post as a Failure, whatever was thrown inside.
 */
import type { Ref } from '../container/ref.ts';
import type { Json } from '../models/kit/kinds.ts';
import type { HttpRequest } from '../platform/http.ts';
import { httpProvider } from '../platform/http.ts';
import { remoteConfigServiceProvider } from '../services/config/config.ts';
import { i18nNotifierProvider, languageTag } from '../services/language/localization.ts';
import { appLogger } from '../services/log/log.ts';
import { dataOf } from './answer.ts';
import { apiBaseAddress } from './apiBaseAddress.ts';
import { Failure, UnhandledException } from './failures.ts';
import type { AnyOperation } from './operation.ts';

export const QUERY_ADDRESS = `${apiBaseAddress}/query`;

/** The blank after "Bearer" stays when nobody is signed in. */
export const requestOf = (
  ref: Ref,
  { name, document, asksInEnglish }: AnyOperation,
  variables: Json,
  token: string,
  signal: AbortSignal,
): HttpRequest => ({
  headers: {
    accept: '*/*',
    // The server may answer in it with what it words itself.
    'accept-language': languageTag(asksInEnglish ? 'en-US' : ref.read(i18nNotifierProvider)),
    'content-type': 'application/json',
    authorization: `Bearer ${token}`,
  },
  body: JSON.stringify({ operationName: name, variables, query: document }),
  signal,
});

/** Sends a request once. Gives the data map, or throws a `Failure`. */
export async function post(ref: Ref, operation: AnyOperation, request: HttpRequest): Promise<Json> {
  // Read for each request. When the flag is off, log is undefined and the optional calls below do
  // not even build their texts.
  const log = ref.read(remoteConfigServiceProvider).getBool('enable_network_logs')
    ? appLogger.info
    : undefined;
  appLogger.debug(`Graphql Request: ${operation.name}`);
  log?.(`Request POST ${QUERY_ADDRESS} json ${headerLines(Object.entries(request.headers))}`);
  try {
    const answer = await ref.read(httpProvider).post(QUERY_ADDRESS, request);
    log?.(`Response ${QUERY_ADDRESS} ${answer.status} ${headerLines(answer.headers)}`);
    return dataOf(answer, operation.name);
  } catch (error) {
    // Thrown while the answer was being read, it already says what went wrong and must not be
    // replaced by the general one.
    if (error instanceof Failure) throw error;
    log?.(`Failure ${QUERY_ADDRESS} ${error}`);
    // An abort is no fault worth an error entry, but the caller still gets the exception.
    if (!request.signal.aborted) {
      appLogger.error(`GQL link exception while running ${operation.name}`, error);
    }
    // Without a readable answer nobody knows whether the server has carried the request out.
    throw Object.assign(new UnhandledException(), { outcomeUnknown: true });
  }
}

/**
 * Compares with the lower-case spelling that requestOf uses; a header spelled otherwise would
 * bring the token into the log.
 */
const headerLines = (headers: Iterable<readonly [string, string]>) =>
  [...headers]
    .filter(([name]) => name !== 'authorization')
    .map(([name, value]) => `${name}: ${value}`)
    .join(', ');
