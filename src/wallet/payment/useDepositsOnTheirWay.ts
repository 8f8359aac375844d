import { useEffectEvent } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { type Deposit, depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';

/**
 * Has them looked up for as long as the view can be seen. `isCovered`: for a view whose fee the wallet did not cover,
 * whether it does by now.
 */
export function useDepositsOnTheirWay(isCovered = async () => false): readonly Deposit[] {
  const deposits = useNotifier(depositsOnTheirWayProvider);
  const ask = useEffectEvent(isCovered);
  useWhileOnTop(() => deposits.watch({ isCovered: () => ask() }), deposits);
  return useProvider(depositsOnTheirWayProvider);
}
