/**
 * - "usual": the two largest parts, and days alone: "1d", "1h 5m", "5m 0s", "9s"
 * - "seconds": always down to the seconds: "1h 5m 9s"
 * - "joined": every part that is above zero, and "0s" at the end: "1d 5m 0s"
 * - "clock": "01:05:09"
 */
export type CountdownForm = 'usual' | 'seconds' | 'joined' | 'clock';

/** Time left in words, from whole seconds. The units are those of `kit.timeUnits`. */
export function countdownText(secondsLeft: number, units: string, form: CountdownForm = 'usual'): string {
  const [d, h, m, s] = units.split(',');
  const total = Math.max(0, secondsLeft);
  const seconds = total % 60;
  const minutes = Math.floor(total / 60) % 60;
  const hours = Math.floor(total / 3600) % 24;
  const days = Math.floor(total / 86_400);
  if (form === 'joined') {
    const parts = [
      days && `${days}${d}`,
      hours && `${hours}${h}`,
      minutes && `${minutes}${m}`,
      `${seconds}${s}`,
    ];
    return parts.filter(Boolean).join(' ');
  }
  if (form === 'clock') {
    return [days * 24 + hours, minutes, seconds].map((part) => String(part).padStart(2, '0')).join(':');
  }
  if (form === 'seconds') {
    const allHours = days * 24 + hours;
    return `${allHours ? `${allHours}${h} ` : ''}${minutes}${m} ${seconds}${s}`;
  }
  if (days) return `${days}${d}`;
  if (hours) return `${hours}${h} ${minutes}${m}`;
  return minutes ? `${minutes}${m} ${seconds}${s}` : `${seconds}${s}`;
}

/** A second that has begun counts as a whole one, so that "0s" is the end and not the second before it. */
export const secondsLeft = (target: number, now: number): number =>
  Math.max(0, Math.ceil((target - now) / 1000));
