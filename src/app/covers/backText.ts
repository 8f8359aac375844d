import type { Sentence, Texts } from '../../services/language/localization.ts';
import { formatDate } from '../../ui/text/formatDate.ts';
import { HOUR_MS } from '../../value/moment.ts';

/** When the server is expected back, raised to a whole hour. `retryAfter` in seconds. */
export function backText(retryAfter: number, now: number, say: Texts): Sentence {
  const announced = new Date(now + retryAfter * 1000);
  const hour = new Date(announced).setMinutes(0, 0, 0);
  const back = announced.getMinutes() > 0 ? hour + HOUR_MS : hour;
  const time = formatDate(back, 'h:00 a', say);
  return new Date(announced).toDateString() === new Date(now).toDateString()
    ? ['outage.back', time]
    : ['outage.backOn', formatDate(back, 'd MMMM', say), time];
}
