import { useEffectEvent } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { type Deposit, depositsOnTheirWayProvider } from './depositsOnTheirWay.ts';

/**
 * Has them looked up for as long as the view can be seen. `hasCome`: for a view whose fee the wallet does not cover,
 * whether it lacks less by now.
 */
export function useDepositsOnTheirWay(
  hasCome: () => Promise<boolean | undefined> = async () => undefined,
): readonly Deposit[] {
  const deposits = useNotifier(depositsOnTheirWayProvider);
  const ask = useEffectEvent(hasCome);
  useWhileOnTop(() => deposits.watch({ hasCome: () => ask() }), deposits);
  return useProvider(depositsOnTheirWayProvider);
}
