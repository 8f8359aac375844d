import { useState } from 'react';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { useCountdown } from '../ui/text/useCountdown.ts';
import { retryState } from './retryState.ts';

const WAIT = 30;

/** The app tries by itself when something changes. Whoever does not want to wait for that can try now and then. */
export function RetryButton({ onRetry }: { onRetry: () => Promise<void> }) {
  const { left, restart } = useCountdown(WAIT);
  const [isBusy, setBusy] = useState(false);
  const { label, isReady } = retryState(left);
  const retry = async () => {
    setBusy(true);
    await onRetry();
    setBusy(false);
    restart();
  };
  return (
    <OutlinedButton width="wide" button="retry" busy={isBusy} onTap={isReady ? retry : undefined}>
      {label}
    </OutlinedButton>
  );
}
