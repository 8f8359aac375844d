/*
 * Asks a question in a popup with one button for each answer key. A tap closes the popup with that
 * key, which becomes the promise's value; a dismissal gives undefined. Callers therefore have to
 * treat undefined as no decision, apart from any of their answers.
 */
import type { Reader } from '../../container/ref.ts';
import { english, type TextKey } from '../../services/language/localization.ts';
import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import text from '../text/text.module.css';
import { useText } from '../text/useText.tsx';
import { showPopup } from './popups.tsx';
import css from './showConfirmationPopup.module.css';
import { useCloseOnAbort } from './useCloseOnAbort.ts';

interface ConfirmationOptions {
  /** After this there is nothing to ask. */
  readonly until?: AbortSignal;
  /** Names what is about to happen. Without it: "Are you sure?", with the phone held across. */
  readonly question?: string;
}

/** Gives the answer that was tapped, or nothing. */
export const showConfirmationPopup = <Answer extends TextKey>(
  ref: Reader,
  answers: readonly Answer[],
  { until, question }: ConfirmationOptions = {},
): Promise<Answer | undefined> =>
  showPopup<Answer>(
    ref,
    (popup) => <Question answers={answers} until={until} question={question} onAnswer={popup.close} />,
    { orientation: question === undefined ? 'landscape' : undefined, width: 374, ratio: 374 / 229 },
  );

/**
 * Here `until` and `question` must be passed even when undefined, unlike in the options, so the
 * popup cannot forget to hand them on.
 */
interface QuestionProps<Answer> {
  readonly answers: readonly Answer[];
  readonly until: AbortSignal | undefined;
  readonly question: string | undefined;
  /**
   * Called without an argument it closes the popup with no answer.
   */
  readonly onAnswer: (answer?: Answer) => void;
}

function Question<Answer extends TextKey>({ answers, until, question, onAnswer }: QuestionProps<Answer>) {
  const say = useText();
  // Passes no answer, so a caller whose signal aborts gets undefined, the same as after a
  // dismissal.
  useCloseOnAbort(until, () => onAnswer());
  // Answers serve as React keys and must differ from each other. The button shows the translated
  // text, while its properties carry the English one, whatever language the player uses.
  return (
    <div className={css.question}>
      <h2 className={question === undefined ? text.title : text.head}>{question ?? say('kit.areYouSure')}</h2>
      <div className={css.answers}>
        {answers.map((answer) => (
          <OutlinedButton
            key={answer}
            width={114}
            button="confirmationPopupButton"
            properties={{ button: english(answer) }}
            onTap={() => onAnswer(answer)}
          >
            {say(answer)}
          </OutlinedButton>
        ))}
      </div>
    </div>
  );
}
