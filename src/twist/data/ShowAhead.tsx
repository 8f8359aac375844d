import { useListen } from '../../container/react.ts';
import { tournamentDataNotifierProvider } from './tournamentData.ts';

/** Loads a show whose page may open in a moment. */
export function ShowAhead({ id }: { readonly id: string }) {
  useListen(tournamentDataNotifierProvider({ id }), () => {});
  return null;
}
