import type { Sentence } from '../../services/language/localization.ts';
import { countdownText, secondsLeft } from '../../ui/text/countdown.ts';

const DAY_SECONDS = 86_400;

interface TimeLeft {
  /** Runs, or is the number of whole days. */
  readonly count: string;
  readonly text: Sentence;
}

/** How long something is still good for, or nothing once it is not. */
export function timeLeft(end: number, now: number, units: string): TimeLeft | undefined {
  if (end < now) return undefined;
  const seconds = secondsLeft(end, now);
  const days = Math.floor(seconds / DAY_SECONDS);
  if (days === 0) return { count: countdownText(seconds, units), text: ['walletScreen.validFor'] };
  return { count: String(days), text: ['walletScreen.validForDays', days] };
}
