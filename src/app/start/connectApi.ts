import { failureText, TooManyRequestsException } from '../../api/failures.ts';
import { SHOW_TOO_MANY_CALLS_MS, tooManyCallsProvider } from '../../api/tooManyCalls.ts';
import { startSession } from '../../auth/session/startSession.ts';
import type { Container } from '../../container/container.ts';
import { showMessage } from '../../ui/layers/messages.ts';

/**
 * Connects the API client to the session and to the messages on screen. Settles once it is known whether somebody is
 * signed in.
 */
export function connectApi(container: Container): Promise<void> {
  container.listen(tooManyCallsProvider, () =>
    showMessage(container, failureText(new TooManyRequestsException(), container), {
      durationMs: SHOW_TOO_MANY_CALLS_MS,
    }),
  );
  return startSession(container);
}
