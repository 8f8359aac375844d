/*
 * Draws an alert with a picture, a message and a retry button. It keeps no state: the caller tells
 * through `busy` that a retry is running.
 */
import type { ReactNode } from 'react';
import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import { Picture } from '../pictures/Picture.tsx';
import text from '../text/text.module.css';
import { useText } from '../text/useText.tsx';
import css from './ErrorRetryView.module.css';

interface ErrorRetryViewProps {
  /**
   * An empty string counts as missing too, and the general text takes its place.
   */
  readonly message?: ReactNode;
  readonly onRetry: () => void;
  readonly busy?: boolean;
}

/** Replaces content that could not be loaded. */
export function ErrorRetryView({ message, onRetry, busy }: ErrorRetryViewProps) {
  const say = useText();
  return (
    <div className={css.view} role="alert">
      <Picture name="things/plug.svg" className={css.plug} />
      <p className={text.bold}>{message || say('kit.failed')}</p>
      <OutlinedButton width="text" button="retry" busy={busy} onTap={onRetry}>
        {say('kit.retry')}
      </OutlinedButton>
    </div>
  );
}
