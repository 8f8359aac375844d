import { useEffect, useEffectEvent, useRef } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { useAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { paymentFlagsProvider } from './paymentFlags.ts';
import { StatusFigure, TransactionStatusDialog } from './TransactionStatusDialog.tsx';

/**
 * Opens a sheet for each payment of this owner, once there is something to wait for or to tell. A player who
 * closes it early gets it again for the end, or they might pay a second time.
 */
export function useTransactionStatus(owner: string): void {
  const container = useContainer();
  const navigation = useNavigation();
  const showSheet = useAppBottomSheet();
  const { state } = useProvider(paymentFlagsProvider({ owner }));
  const readState = () => container.read(paymentFlagsProvider({ owner })).state;
  const isOpen = useRef(false);
  // What ended before the page was opened has been told.
  const told = useRef(readState());

  const open = useEffectEvent(async () => {
    isOpen.current = true;
    const mayLeave = await showSheet<boolean>(
      (sheet) => <TransactionStatusDialog owner={owner} onClose={sheet.close} />,
      { closeButton: false, figure: <StatusFigure owner={owner} /> },
    );
    isOpen.current = false;
    told.current = readState();
    if (mayLeave) navigation.pop();
  });
  useEffect(() => {
    const isToTell = state.kind === 'waitingForResult' || state.kind === 'checkOutDone';
    if (isToTell && !isOpen.current && state !== told.current) open();
  }, [state]);
}
