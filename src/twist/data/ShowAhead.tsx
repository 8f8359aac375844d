import { useListen } from '../../container/react.ts';
import { tournamentDataNotifierProvider } from './tournamentData.ts';

/** Asks for a show whose page may open in a moment, so that it is there by then. */
export function ShowAhead({ id }: { readonly id: string }) {
  useListen(tournamentDataNotifierProvider({ id }), () => {});
  return null;
}
