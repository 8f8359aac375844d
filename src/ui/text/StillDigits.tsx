import css from './StillDigits.module.css';

/** The seconds at the end of a time left. */
const SECONDS = /\d+(?![\ddhm])(?=\D*$)/;

/** A time left, whose seconds all have the same width, so that nothing beside them moves as they run. */
export const StillDigits = ({ children }: { children: string }) => {
  const begin = children.search(SECONDS);
  return (
    <span className={css.text}>
      <span className={css.spoken}>{children}</span>
      <span aria-hidden="true">
        {Array.from(children, (sign, position) =>
          begin >= 0 && position >= begin && /\d/.test(sign) ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: a digit is its place in the text.
            <i key={position}>{sign}</i>
          ) : (
            sign
          ),
        )}
      </span>
    </span>
  );
};
