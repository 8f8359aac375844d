import text from '../text/text.module.css';
import { useText } from '../text/useText.tsx';
import { AnimatedProgressBar } from './AnimatedProgressBar.tsx';
import css from './ProgressRow.module.css';

/** How far something is, from 0 to 1: a bar that fills, and the whole percentage beside it. */
export function ProgressRow({ value }: { value: number }) {
  const say = useText();
  return (
    <div className={css.row}>
      <AnimatedProgressBar
        className={css.bar}
        fraction={value}
        durationMs={250}
        label={say.plain('kit.loading')}
      />
      {/* Sums of fractions may end slightly below the whole number. */}
      <span className={text.bold}>{`${Math.floor(Math.min(1, value) * 100 + 1e-6)}%`}</span>
    </div>
  );
}
