import { failureText, TooManyRequestsException } from '../../api/failures.ts';
import { SHOW_TOO_MANY_CALLS_MS, tooManyCallsProvider } from '../../api/tooManyCalls.ts';
import { startSession } from '../../auth/startSession.ts';
import type { Container } from '../../container/container.ts';
import { showMessage } from '../../ui/layers/messages.ts';

/** Gives the client what it needs from the app above it: the session, and a place for its notice. */
export function connectApi(container: Container): void {
  startSession(container);
  container.listen(tooManyCallsProvider, () =>
    showMessage(container, failureText(new TooManyRequestsException(), container), {
      durationMs: SHOW_TOO_MANY_CALLS_MS,
    }),
  );
}
