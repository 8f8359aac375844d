import type { Ref } from '../../container/ref.ts';
import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import text from '../text/text.module.css';
import { showPopup } from './popups.tsx';
import css from './showConfirmationPopup.module.css';

/** Asks "Are you sure ?" and gives the answer that was tapped, or nothing. */
export const showConfirmationPopup = <Answer extends string>(
  ref: Pick<Ref, 'read'>,
  answers: readonly Answer[],
): Promise<Answer | undefined> =>
  showPopup<Answer>(
    ref,
    (popup) => (
      <div className={css.question}>
        <h2 className={text.title}>Are you sure ?</h2>
        <div className={css.answers}>
          {answers.map((answer) => (
            <OutlinedButton
              key={answer}
              width={300}
              button="confirmationPopupButton"
              properties={{ button: answer }}
              onTap={() => popup.close(answer)}
            >
              {answer}
            </OutlinedButton>
          ))}
        </div>
      </div>
    ),
    { orientation: 'landscape', width: 980, ratio: 980 / 600 },
  );
