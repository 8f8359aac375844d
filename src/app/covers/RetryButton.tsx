import { useState } from 'react';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useCountdown } from '../../ui/text/useCountdown.ts';
import { useText } from '../../ui/text/useText.tsx';
import { retryState } from './retryState.ts';

const RETRY_AFTER_SECONDS = 30;

interface RetryButtonProps {
  readonly onRetry: () => Promise<void>;
  /** The label with the seconds that are left. */
  readonly waiting?: 'guard.retryIn' | 'outage.retryAfter';
  /** The first tap needs no countdown. */
  readonly isReadyAtFirst?: boolean;
}

/** Lets the player try again every 30 seconds. The app also tries by itself when something changes. */
export function RetryButton({ onRetry, waiting, isReadyAtFirst }: RetryButtonProps) {
  const { left, restart } = useCountdown(RETRY_AFTER_SECONDS, isReadyAtFirst);
  const say = useText();
  const [isBusy, setBusy] = useState(false);
  const { label, isReady } = retryState(left, waiting);
  const retry = async () => {
    setBusy(true);
    await onRetry();
    setBusy(false);
    restart();
  };
  return (
    <OutlinedButton width="wide" button="retry" busy={isBusy} onTap={isReady ? retry : undefined}>
      {say(...label)}
    </OutlinedButton>
  );
}
