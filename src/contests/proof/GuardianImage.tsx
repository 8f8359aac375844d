import { useState } from 'react';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './GamePictures.module.css';

interface GuardianImageProps {
  /** Undefined when the phone has sent no picture. */
  readonly address: string | undefined;
  readonly label: string;
  /** A failure is shown only for the chosen picture. */
  readonly isChosen: boolean;
  readonly onRetry: () => void;
}

/** A picture that a player's phone has sent. */
export function GuardianImage({ address, label, isChosen, onRetry }: GuardianImageProps) {
  const say = useText();
  const [hasFailed, setHasFailed] = useState(false);
  if (!address) return <p className={css.missing}>{say('contest.proof.invalid')}</p>;
  if (hasFailed && !isChosen) return null;
  if (hasFailed) {
    return (
      <div className={css.missing} role="alert">
        <p className={text.bold}>{say('contest.proof.pictureFailed')}</p>
        <OutlinedButton width="text" button="retry" onTap={onRetry}>
          {say('kit.retry')}
        </OutlinedButton>
      </div>
    );
  }
  return (
    <img
      src={address}
      alt={label}
      draggable={false}
      className={css.picture}
      onError={() => setHasFailed(true)}
    />
  );
}
