/*
 * Draws an alert with a message and a button that hands the decision to try again to the caller.
 */
import css from './ErrorRetryView.module.css';
import { OutlinedButton } from './OutlinedButton.tsx';

interface ErrorRetryViewProps {
  /**
   * An empty text also gets the general sentence.
   */
  readonly message?: string | undefined;
  readonly onRetry: () => void;
  readonly busy?: boolean;
}

/** Stands in for content that could not be loaded. */
export const ErrorRetryView = ({ message, onRetry, busy }: ErrorRetryViewProps) => (
  <div className={css.view} role="alert">
    <p>{message || 'Something went wrong, Please try again.'}</p>
    <OutlinedButton width="text" button="retry" busy={busy} onTap={onRetry}>
      Retry
    </OutlinedButton>
  </div>
);
