import type { Ref } from '../container/ref.ts';
import type { Json } from '../models/kit/kinds.ts';
import { remoteConfigServiceProvider } from '../services/config/config.ts';
import { hideWords } from '../services/log/redact.ts';
import { authTokenProvider } from '../services/session/authToken.ts';
import { sessionEpochProvider } from '../services/session/sessionEpoch.ts';
import { hashOf } from '../value/value.ts';
import { wait, within } from '../value/wait.ts';
import { Failure, TimeoutException, TooManyRequestsException, UnauthorizedException } from './failures.ts';
import { afterFailure, afterSuccess, lastApiErrorProvider } from './lastApiError.ts';
import { lostSession } from './lostSession.ts';
import { nextStep } from './nextStep.ts';
import type { AnyOperation, Operation } from './operation.ts';
import { post, requestOf } from './post.ts';
import { readAnswer } from './readAnswer.ts';
import { type SessionCheck, sessionGateProvider } from './sessionGate.ts';
import { createSharing } from './sharing.ts';
import type { TokenCheck } from './tokenCheck.ts';
import { SHOW_TOO_MANY_CALLS_MS, tooManyCallsProvider } from './tooManyCalls.ts';

export interface SendOptions {
  /** Instead of the number in the operation's row. 0 and 1 both mean a single one. */
  readonly attempts?: number;
  /** False only for what the session check itself sends. */
  readonly checkSession?: boolean;
  /** Something has just changed: an equal query that is under way may not know of it, and its answer is not shared. */
  readonly afterNews?: boolean;
}

const DEFAULT_TIMEOUT_SECONDS = 10;

/** A server that refuses a name may quote it. */
function hideSecrets({ declared = {} }: AnyOperation, variables: Json): void {
  for (const [name, kind] of Object.entries(declared))
    if (kind.secret && typeof variables[name] === 'string') hideWords(variables[name]);
}

export function createExecutor(ref: Ref, tokens: TokenCheck) {
  const share = createSharing<Json>();
  const epochNow = () => ref.read(sessionEpochProvider);
  let mutationsBegun = 0;
  let changes = 0;

  /** Equal queries share an answer, but none from before a mutation that has ended since, or from before other news. */
  async function attempt(operation: AnyOperation, variables: Json, token: string): Promise<Json> {
    const isMutation = operation.kind === 'mutation';
    const key = isMutation
      ? `mutation ${++mutationsBegun}`
      : hashOf([epochNow(), token, changes, operation.name, variables]);
    const seconds = ref.read(remoteConfigServiceProvider).getInt('network_timeout_duration_in_seconds');
    const { answer, leave } = share(key, (signal) =>
      post(ref, operation, requestOf(ref, operation, variables, token, signal)),
    );
    try {
      return await within(
        (seconds < 1 ? DEFAULT_TIMEOUT_SECONDS : seconds) * 1000,
        answer,
        () => new TimeoutException(),
      );
    } finally {
      leave();
      if (isMutation) changes += 1;
    }
  }

  function note(failure: Failure): void {
    const last = ref.notifier(lastApiErrorProvider);
    last.state = afterFailure(last.state, failure);
    if (!(failure instanceof TooManyRequestsException)) return;
    const notice = ref.notifier(tooManyCallsProvider);
    if (performance.now() - notice.state >= SHOW_TOO_MANY_CALLS_MS) notice.state = performance.now();
  }

  return async function send<Variables, Answer>(
    operation: Operation<Variables, Answer>,
    given: Variables,
    { attempts = operation.attempts, checkSession = true, afterNews = false }: SendOptions = {},
  ): Promise<Answer> {
    const variables = operation.variables(given);
    hideSecrets(operation, variables);
    if (afterNews) changes += 1;
    let epoch: number | undefined = epochNow();
    const stopWhenOver = () => {
      if (epoch !== undefined && epoch !== epochNow()) throw new UnauthorizedException('signedOut');
    };
    let check: SessionCheck | undefined;
    let refusals = 0;
    let pause = 0;

    for (let failed = 1; ; failed += 1) {
      if (checkSession && check?.kind !== 'outage') {
        const checked = tokens.check();
        check = checked instanceof Promise ? await checked : checked;
      }
      const isRefused = checkSession && tokens.isRefused();
      if (pause > 0 && !isRefused) await wait(pause);
      stopWhenOver();
      const token = ref.read(authTokenProvider);
      // A page that the player is leaving may still ask for what was theirs.
      if (token === '' && !operation.isOpen) throw new UnauthorizedException();
      // What is sent without a token belongs to nobody, and a sign-in meanwhile does not end it.
      epoch = token === '' ? undefined : epochNow();

      const outcome = isRefused
        ? new UnauthorizedException()
        : await attempt(operation, variables, token).catch((failure: Failure) => failure);
      stopWhenOver();
      if (!(outcome instanceof Failure)) {
        const last = ref.notifier(lastApiErrorProvider);
        last.state = afterSuccess(last.state, operation.name);
        return read(ref, operation, outcome);
      }

      if (operation.kind !== 'mutation') outcome.outcomeUnknown = false;
      note(outcome);
      if (outcome instanceof UnauthorizedException) {
        refusals += 1;
        if (checkSession) tokens.refuse(token);
      }
      const step = nextStep({ operation, allowed: attempts, failed, refusals }, outcome, check);
      if (step.do === 'fail') throw step.failure;
      if (step.do === 'end the session') {
        // The player is signed out at once; what the phone deletes after that holds nobody up.
        ref.read(sessionGateProvider).end(lostSession(operation.name, token === ''));
        throw new UnauthorizedException('signedOut');
      }
      pause = step.after;
    }
  };
}

function read<Answer>(ref: Ref, operation: Operation<never, Answer>, data: Json): Answer {
  try {
    return readAnswer(ref, operation, data);
  } catch (error) {
    throw operation.kind === 'mutation' ? Object.assign(error as Error, { outcomeUnknown: true }) : error;
  }
}
