import { type Outcome, sendOnce } from '../../api/sendOnce.ts';
import type { Container } from '../../container/container.ts';
import type { Role } from '../../navigation/pages.ts';
import { type Texts, textsProvider } from '../../services/language/localization.ts';
import { appLogger } from '../../services/log/log.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { showConfirmationPopup } from '../../ui/layers/showConfirmationPopup.tsx';

/**
 * What one person may do to another's game, money or account:
 *
 *   export const endBattle: Action<Contest> = {
 *     name: 'endCashBattle',
 *     label: () => 'End Battle',
 *     role: 'staff',
 *     asks: (contest) => `End ${contest.name}?`,
 *     send: (container, { id }) => container.read(apiProvider).send(endCashBattle, { id }),
 *     says: () => 'The tournament has ended',
 *   };
 */
export interface Action<Subject> {
  /** As the log knows it. */
  readonly name: string;
  readonly label: (subject: Subject | undefined, say: Texts) => string;
  /** Every player may, where it is absent. */
  readonly role?: Role;
  /** Answered by Yes or No. Absent where nobody's money, place or account is touched, and it can be undone. */
  readonly asks?: (subject: Subject, say: Texts) => string;
  /** Its name on the phone, where it must not be done twice although its page was left and opened again. */
  readonly keptAs?: (subject: Subject) => string;
  /** Resolves to false when the server says no without a reason. */
  readonly send: (container: Container, subject: Subject) => Promise<unknown>;
  /** Looks where the server would show it, once the answer got lost. */
  readonly hasHappened?: (container: Container, subject: Subject) => Promise<boolean>;
  /** In place of the general sentence, when the server says no without a reason. */
  readonly notDone?: string;
  /** What the person reads once the server has done it. Absent where the page itself shows it. */
  readonly says?: (subject: Subject, say: Texts) => string;
  /** What follows from it in the app, once it has happened, or may have. */
  readonly follow?: (container: Container, subject: Subject, outcome: 'done' | 'unclear') => void;
}

/** Asks, sends it once, and tells what came of it, wherever the person is by then. Undefined when he said no. */
export async function perform<Subject>(
  container: Container,
  action: Action<Subject>,
  subject: Subject,
): Promise<Outcome | undefined> {
  const say = container.read(textsProvider);
  const question = action.asks?.(subject, say);
  if (question !== undefined) {
    const answer = await showConfirmationPopup(container, ['kit.yes', 'kit.no'], { question });
    if (answer !== 'kit.yes') return undefined;
  }
  const { hasHappened } = action;
  const outcome = await sendOnce(container, {
    action: action.name,
    ...(action.keptAs && { keptAs: action.keptAs(subject) }),
    send: () => action.send(container, subject),
    hasHappened: hasHappened && (() => hasHappened(container, subject)),
    ...(action.notDone !== undefined && { notDone: action.notDone }),
    unclear: say('kit.actionUnclear'),
  });
  appLogger.info(`${action.name}: ${outcome.kind}`);
  if (outcome.kind === 'refused') showMessage(container, outcome.reason, { kind: 'error' });
  else {
    action.follow?.(container, subject, outcome.kind);
    const text = outcome.kind === 'done' ? action.says?.(subject, say) : outcome.reason;
    if (text !== undefined) showMessage(container, text);
  }
  return outcome;
}
