/*
 * Connects an action to a component: it checks the role, runs `perform`, and tracks whether that
 * is still going on.
 */
import { useRef, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { withdrawMessage } from '../../ui/layers/messages.ts';
import { hasRoleProvider } from '../roles.ts';
import { type Action, perform } from './action.ts';

/** Without `run`, the key is disabled: there is nothing to act on, or the role is missing. */
export function useAction<Subject>(action: Action<Subject>, subject: Subject | undefined) {
  const container = useContainer();
  const [isBusy, setIsBusy] = useState(false);
  // Kept between attempts without causing a render, so that the next run can withdraw the message
  // of the last refusal.
  const refusal = useRef('');
  // Anything but a plain true counts as not allowed.
  const isAllowed = useProvider(hasRoleProvider({ role: action.role }), (hasRole) => hasRole === true);
  const run = async () => {
    if (subject === undefined) return undefined;
    setIsBusy(true);
    withdrawMessage(container, refusal.current);
    try {
      const outcome = await perform(container, action, subject);
      refusal.current = outcome?.kind === 'refused' ? outcome.reason : '';
      return outcome;
    } finally {
      // Runs after a rejection too; otherwise the key would stay busy.
      setIsBusy(false);
    }
  };
  return { isBusy, run: isAllowed && subject !== undefined ? run : undefined };
}
