import { createContext, useContext } from 'react';
import { useProvider } from '../../container/react.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import type { Contest } from '../contest.ts';
import { needsCode } from '../rules/privateCode.ts';
import { isAwaitedProvider } from './isAwaited.ts';

/** The code by which the player has opened the contest: from the page's address, or typed. */
export const PrivateCode = createContext<string | undefined>(undefined);

/** Whether the player has to enter the contest's code before they can join. */
export function useNeedsCode(contest: Contest): boolean {
  const code = useContext(PrivateCode);
  const id = useProvider(currentUserStateNotifierProvider, (user) => user?.id);
  const isAwaited = useProvider(isAwaitedProvider(contest));
  return !isAwaited && needsCode(contest, { id, code });
}
