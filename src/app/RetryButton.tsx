import { OutlinedButton } from '../ui/OutlinedButton.tsx';

/** Begins anew from the start. */
export const RetryButton = () => (
  <OutlinedButton width="wide" button="retry" onTap={() => location.reload()}>
    Retry
  </OutlinedButton>
);
