/*
 * Reads the recent deposits and withdrawals again when the app catches up, and every 15 seconds
 * while the wallet tab is open and a record is still undecided. When a new list shows another
 * status for a known record, the wallet is refreshed at once and once more 10 seconds later.
 */
import { useEffect, useRef } from 'react';
import { useContainer, useListen, useProvider } from '../../container/react.ts';
import type { MIMO, MIMOState } from '../../models/wallet.ts';
import { openTabProvider } from '../../navigation/openTab.ts';
import { useRepeatOnTop } from '../../navigation/useRepeatOnTop.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { getLastThreeTransactionProvider } from '../balance/recentMimos.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';

const READ_EVERY_MS = 15_000;
/** A deposit may be called successful so long before its money is in the wallet. */
const CREDITED_WITHIN_MS = 10_000;
/**
 * The states that can still change. Once no record is in one of them, the regular reading stops.
 */
const OPEN: readonly MIMOState[] = ['processing', 'longerThanUsual', 'review'];

/**
 * Only a record in both lists can have moved. A new one does not count, nor does the first list,
 * which has nothing before it.
 */
const hasMoved = (before: readonly MIMO[] = [], after: readonly MIMO[] = []): boolean =>
  after.some(({ id, status }) => before.some((former) => former.id === id && former.status !== status));

/** Keeps the recent records up to date while somebody sees them, and the wallet when one of them has moved. */
export function useFollowMimos(): void {
  const container = useContainer();
  const isTabOpen = useProvider(openTabProvider, (tab) => tab === 'wallet');
  const isOpen = useProvider(
    getLastThreeTransactionProvider,
    ({ data }) => !!data?.some(({ status }) => OPEN.includes(status)),
  );

  // What onCatchUp returns is handed to React as the cleanup.
  useEffect(
    () => onCatchUp(container, () => container.invalidate(getLastThreeTransactionProvider)),
    [container],
  );
  useRepeatOnTop(isTabOpen && isOpen, READ_EVERY_MS, () =>
    container.invalidate(getLastThreeTransactionProvider),
  );

  const lastLook = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(lastLook.current), []);
  useListen(getLastThreeTransactionProvider, (after, before) => {
    if (!hasMoved(before.data, after.data)) return;
    const readWallet = () => container.notifier(walletStateNotifierProvider).refresh();
    readWallet();
    // A further move restarts the wait: moves at 0 and 6 seconds refresh the wallet at 0, 6 and 16
    // seconds.
    clearTimeout(lastLook.current);
    lastLook.current = setTimeout(readWallet, CREDITED_WITHIN_MS);
  });
}
