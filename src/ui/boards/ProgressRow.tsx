import text from '../text/text.module.css';
import { AnimatedProgressBar } from './AnimatedProgressBar.tsx';
import css from './ProgressRow.module.css';

/** How far something is, from 0 to 1: a bar that fills, and the whole percentage beside it. */
export const ProgressRow = ({ value }: { value: number }) => (
  <div className={css.row}>
    <AnimatedProgressBar className={css.bar} fraction={value} duration={250} label="Loading" />
    {/* Sums of fractions end a hair below the whole number. */}
    <span className={text.bold}>{`${Math.floor(Math.min(1, value) * 100 + 1e-6)}%`}</span>
  </div>
);
