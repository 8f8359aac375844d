import { useNotifier } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';

/** Keeps asking about the player's deposits for as long as the view can be seen. */
export function useDepositsOnTheirWay(): void {
  const deposits = useNotifier(depositsOnTheirWayProvider);
  useWhileOnTop(() => deposits.watch(), deposits);
}
