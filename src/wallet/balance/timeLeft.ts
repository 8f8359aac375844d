import { countdownText, secondsLeft } from '../../ui/text/countdown.ts';

const DAY = 86_400;

interface TimeLeft {
  /** Runs, or is the number of whole days. */
  readonly count: string;
  readonly word: '' | ' day' | ' days';
}

/** How long something is still good for, or nothing once it is not. */
export function timeLeft(end: number, now: number): TimeLeft | undefined {
  if (end < now) return undefined;
  const seconds = secondsLeft(end, now);
  const days = Math.floor(seconds / DAY);
  if (days === 0) return { count: countdownText(seconds), word: '' };
  return { count: String(days), word: days === 1 ? ' day' : ' days' };
}
