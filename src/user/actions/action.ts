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
  /** Its name in the log. */
  readonly name: string;
  readonly label: (subject: Subject | undefined, say: Texts) => string;
  /** Without it, every player may do it. */
  readonly role?: Role;
  /** A question to confirm first. Without it, the action must be harmless and reversible. */
  readonly asks?: (subject: Subject, say: Texts) => string;
  /** A key under which the phone remembers the action, so that it is not done twice after its page was closed. */
  readonly keptAs?: (subject: Subject) => string;
  /** Resolves to false when the server refuses without a reason. */
  readonly send: (container: Container, subject: Subject) => Promise<unknown>;
  /** Finds out whether it has happened, after the answer was lost. */
  readonly hasHappened?: (container: Container, subject: Subject) => Promise<boolean>;
  /** The message when the server refuses without a reason. There is a general one. */
  readonly notDone?: string;
  /** The message once the server has done it. Not needed where the page shows the result. */
  readonly says?: (subject: Subject, say: Texts) => string;
  /** Updates the app once the action has happened, or may have. */
  readonly follow?: (container: Container, subject: Subject, outcome: 'done' | 'unclear') => void;
}

/**
 * Asks for a confirmation, sends the action once, and shows the result on whatever page the person is then. Resolves to
 * undefined when they have declined.
 */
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
