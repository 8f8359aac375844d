import { useEffect, useRef } from 'react';
import { useContainer, useListen, useProvider } from '../../container/react.ts';
import type { MIMO, MIMOState } from '../../models/wallet.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { openTabProvider } from '../../navigation/openTab.ts';
import { platformProvider } from '../../platform/platform.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { getLastThreeTransactionProvider } from '../balance/recentMimos.ts';
import { walletStateNotifierProvider } from '../balance/walletState.ts';

const READ_EVERY_MS = 15_000;
/** A deposit may be called successful so long before its money is in the wallet. */
const CREDITED_WITHIN_MS = 10_000;
const OPEN: readonly MIMOState[] = ['processing', 'longerThanUsual', 'review'];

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
  const isFollowing = isTabOpen && isOpen;

  useEffect(
    () => onCatchUp(container, () => container.invalidate(getLastThreeTransactionProvider)),
    [container],
  );
  useWhileOnTop(() => {
    if (!isFollowing) return undefined;
    let isInForeground = true;
    const timer = setInterval(() => {
      if (isInForeground) container.invalidate(getLastThreeTransactionProvider);
    }, READ_EVERY_MS);
    // A withdrawal may take days, and the app be left on this page.
    const stop = container.read(platformProvider).appLife.onForegroundChange((isNow) => {
      isInForeground = isNow;
    });
    return () => {
      clearInterval(timer);
      stop();
    };
  }, isFollowing);

  const lastLook = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(lastLook.current), []);
  useListen(getLastThreeTransactionProvider, (after, before) => {
    if (!hasMoved(before.data, after.data)) return;
    const readWallet = () => container.notifier(walletStateNotifierProvider).refresh();
    readWallet();
    clearTimeout(lastLook.current);
    lastLook.current = setTimeout(readWallet, CREDITED_WITHIN_MS);
  });
}
