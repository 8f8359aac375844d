import { markWords } from './markWords.tsx';
import css from './StillDigits.module.css';

/** The seconds at the end of a time left, and their unit. */
const SECONDS = /(\d+)(?!\d|[dhm]|दिन|घं|मि)(\D*)$/;

/** A time left, whose seconds all have the same width, so that nothing beside them moves as they run. */
export const StillDigits = ({ children }: { children: string }) => {
  const [, seconds = '', unit = ''] = SECONDS.exec(children) ?? [];
  return (
    <span className={css.text}>
      <span className={css.spoken}>{children}</span>
      <span aria-hidden="true">
        {markWords(children.slice(0, children.length - seconds.length - unit.length))}
        {Array.from(seconds, (digit, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a digit is its place in the text.
          <i key={place}>{digit}</i>
        ))}
        {markWords(unit)}
      </span>
    </span>
  );
};
