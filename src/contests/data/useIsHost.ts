import { useProvider } from '../../container/react.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import type { Contest } from '../contest.ts';

/** Whether the player has made this tournament. */
export const useIsHost = (contest: Contest | undefined): boolean =>
  useProvider(currentUserStateNotifierProvider, (user) => !!user && contest?.creator?.id === user.id);
