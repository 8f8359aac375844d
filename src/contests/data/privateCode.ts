import { createContext, useContext } from 'react';
import { useProvider } from '../../container/react.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import type { Contest } from '../contest.ts';
import { needsCode } from '../rules/privateCode.ts';

/** The code by which the player has come to the contest below: from the page's address, or typed by him. */
export const PrivateCode = createContext<string | undefined>(undefined);

/** Whether the contest's code stands between the player and the entry fee. */
export function useNeedsCode(contest: Contest): boolean {
  const code = useContext(PrivateCode);
  const id = useProvider(currentUserStateNotifierProvider, (user) => user?.id);
  return needsCode(contest, { id, code });
}
