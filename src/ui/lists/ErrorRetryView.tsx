import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import { Picture } from '../pictures/Picture.tsx';
import text from '../text/text.module.css';
import css from './ErrorRetryView.module.css';

interface ErrorRetryViewProps {
  readonly message?: string | undefined;
  readonly onRetry: () => void;
  readonly busy?: boolean;
}

/** Stands in for content that could not be loaded. */
export const ErrorRetryView = ({ message, onRetry, busy }: ErrorRetryViewProps) => (
  <div className={css.view} role="alert">
    <Picture name="things/plug.svg" className={css.plug} />
    <p className={text.bold}>{message || 'Something went wrong, Please try again.'}</p>
    <OutlinedButton width="text" button="retry" busy={busy} onTap={onRetry}>
      Retry
    </OutlinedButton>
  </div>
);
