/** The colour of a time that runs out. */
type Urgency = 'green' | 'amber' | 'red';

/** Of a countdown, by its whole seconds: 16:00 is green, 15:59 amber, 0:59 red. */
export function countdownUrgency(seconds: number): Urgency {
  if (seconds >= 16 * 60) return 'green';
  return seconds >= 60 ? 'amber' : 'red';
}

/** Of the bar under a running contest, by the milliseconds left: 30 minutes are green, 15 amber. */
export function timeLeftUrgency(milliseconds: number): Urgency {
  const minutes = Math.trunc(milliseconds / 60_000);
  if (minutes >= 30) return 'green';
  return minutes >= 15 ? 'amber' : 'red';
}
