import css from './StillDigits.module.css';

/** A running text whose digits all have one width, so that nothing beside them moves. */
export const StillDigits = ({ children }: { children: string }) => (
  <span className={css.text}>
    <span className={css.spoken}>{children}</span>
    <span aria-hidden="true">
      {Array.from(children, (sign, position) =>
        // biome-ignore lint/suspicious/noArrayIndexKey: a digit is its place in the text.
        /\d/.test(sign) ? <i key={position}>{sign}</i> : sign,
      )}
    </span>
  </span>
);
