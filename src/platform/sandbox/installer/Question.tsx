import css from './Question.module.css';

/** The phone asks this itself, in its own look. */
export const Question = ({ onAnswer }: { onAnswer: (isYes: boolean) => void }) => (
  <div className={css.shade}>
    <section role="dialog" aria-modal="true" aria-label="Update Tarvelin?" className={css.question}>
      <h1>Update Tarvelin?</h1>
      <button type="button" onClick={() => onAnswer(false)}>
        Cancel
      </button>
      <button type="button" onClick={() => onAnswer(true)}>
        Update
      </button>
    </section>
  </div>
);
