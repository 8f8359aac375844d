import { useEffect, useEffectEvent, useRef } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { useAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { paymentFlagsProvider } from './paymentFlags.ts';
import { StatusFigure, TransactionStatusDialog } from './TransactionStatusDialog.tsx';

/** Opens one sheet for each payment of this owner, once there is something to wait for or to tell. */
export function useTransactionStatus(owner: string): void {
  const container = useContainer();
  const navigation = useNavigation();
  const showSheet = useAppBottomSheet();
  const { number, state } = useProvider(paymentFlagsProvider({ owner }));
  // What ended before the page was opened has been told.
  const told = useRef(container.read(paymentFlagsProvider({ owner })).number);
  const isToTell = state.kind === 'waitingForResult' || state.kind === 'checkOutDone';

  const open = useEffectEvent(async () => {
    const mayLeave = await showSheet<boolean>(
      (sheet) => <TransactionStatusDialog owner={owner} onClose={sheet.close} />,
      { closeButton: false, figure: <StatusFigure owner={owner} /> },
    );
    if (mayLeave) navigation.pop();
  });
  useEffect(() => {
    if (!isToTell || told.current === number) return;
    told.current = number;
    open();
  }, [isToTell, number]);
}
