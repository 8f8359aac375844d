/*
 * Opens a small popup that asks whether to join for the given fee, and resolves to true for
 * joining and false for no. The result may also be undefined, so only true may be taken as
 * consent.
 */
import type { Ref } from '../../container/ref.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './askToJoin.module.css';

/** Names the fee before it is taken. */
export const askToJoin = (ref: Pick<Ref, 'read'>, fee: string): Promise<boolean | undefined> =>
  showPopup<boolean>(ref, (popup) => <Question fee={fee} onAnswer={popup.close} />, {
    width: 374,
    ratio: 374 / 229,
  });

/**
 * The popup's own close is passed in as onAnswer, so one call both closes the popup and delivers
 * the answer.
 */
function Question({ fee, onAnswer }: { fee: string; onAnswer: (isSure: boolean) => void }) {
  const say = useText();
  return (
    <div className={css.question}>
      <h2 className={text.head}>{say('twist.askJoin', fee)}</h2>
      <div className={css.answers}>
        <OutlinedButton kind="plain" width={114} onTap={() => onAnswer(false)}>
          {say('kit.no')}
        </OutlinedButton>
        <OutlinedButton width={150} onTap={() => onAnswer(true)}>
          {say('twist.join')}
        </OutlinedButton>
      </div>
    </div>
  );
}
