import css from './StillDigits.module.css';

/** A changing text whose digits all have the same width, so that nothing beside it moves. */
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
