/*
 * Writes the start of a contest as text: `useServerTime` supplies the current time to `startText`,
 * which builds a plain string, and `markWords` renders it. Without a `form` the text takes the
 * `line` form.
 */
import { useServerTime } from '../../services/time/clock.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Moment } from '../../value/moment.ts';
import { type StartForm, startText } from '../rules/startText.ts';

interface StartTimeProps {
  readonly startsAt: Moment;
  readonly form?: StartForm;
}

/** When a contest starts, with its day unless that is today. */
export function StartTime({ startsAt, form = 'line' }: StartTimeProps) {
  const say = useText();
  const start = useServerTime((now) => startText(startsAt, now, form, say.plain));
  return <span>{markWords(start)}</span>;
}
