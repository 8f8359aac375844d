import { CountdownText } from '../../ui/text/CountdownText.tsx';
import text from '../../ui/text/text.module.css';
import type { Moment } from '../../value/moment.ts';
import { countdownUrgency } from '../rules/urgency.ts';

interface UrgentCountdownProps {
  readonly target: Moment;
}

/** The time left, in a colour that says how urgent it is. */
export const UrgentCountdown = (props: UrgentCountdownProps) => (
  <CountdownText {...props} className={(seconds) => text[countdownUrgency(seconds)]} />
);
