import { useServerTime } from '../../services/time/clock.ts';
import { AnimatedProgressBar } from '../../ui/boards/AnimatedProgressBar.tsx';
import type { Contest } from '../contest.ts';
import { progressOf } from '../rules/progress.ts';
import css from './ContestProgressBar.module.css';

/** How full a contest is, how near its start, or that it is being checked. */
export function ContestProgressBar({ contest, color }: { contest: Contest; color?: string }) {
  const progress = useServerTime((now) => {
    const found = progressOf(contest, now);
    // Smaller steps would render the bar anew without being visible.
    return found && { ...found, value: found.value && Math.round(found.value * 100) / 100 };
  });
  if (!progress) return null;
  const fill = color ?? `var(--${progress.colour})`;
  return progress.value === undefined ? (
    <span className={css.running} style={{ background: fill }} />
  ) : (
    <AnimatedProgressBar key={progress.key} className={css.bar} fraction={progress.value} color={fill} />
  );
}
