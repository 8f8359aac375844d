import css from './PageDots.module.css';

/** Which page of a carousel is showing. */
export const PageDots = ({ count, index }: { readonly count: number; readonly index: number }) => (
  <p className={css.dots} role="img" aria-label={`${index + 1} / ${count}`}>
    {Array.from({ length: count }, (_, page) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place.
      <i key={page} data-on={page === index} />
    ))}
  </p>
);
