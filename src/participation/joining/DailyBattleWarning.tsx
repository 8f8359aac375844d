/*
 * Warns before joining that a daily battle runs from a fixed time. The server's clock decides both
 * the tense and the wording of the day.
 */
import { daysBetween } from '../../contests/model/startText.ts';
import { useServerTime } from '../../services/clock.ts';
import { useText } from '../../services/localization.ts';
import { classes } from '../../ui/classes.ts';
import { formatDate } from '../../ui/formatDate.ts';
import { markWords } from '../../ui/markWords.tsx';
import { Picture } from '../../ui/Picture.tsx';
import surface from '../../ui/surfaces.module.css';
import { Tag } from '../../ui/Tag.tsx';
import text from '../../ui/text.module.css';
import css from './notes.module.css';

/** "Today, 5:30 PM", "Tomorrow, 5 PM", "03 Mar, 9 AM" */
export function dailyBattleTime(startsAt: number, now: number): string {
  // A difference of 0 or 1 days picks a word. Any other, such as 2 or -1, finds nothing in the
  // list, and the date is used instead.
  const day = ['Today', 'Tomorrow'][daysBetween(now, startsAt)];
  // Full hours drop the minutes: 17:00 gives "5 PM", 17:30 gives "5:30 PM".
  const time = formatDate(startsAt, new Date(startsAt).getMinutes() === 0 ? 'h a' : 'h:mm a');
  return `${day ?? formatDate(startsAt, 'dd MMM')}, ${time}`;
}

/** A daily battle counts from a set time on, whenever somebody joins. */
export function DailyBattleWarning({ startsAt }: { startsAt: number }) {
  const say = useText();
  // At the very start time this is still false, so the text says "will be".
  const isLive = useServerTime((now) => startsAt < now);
  const time = useServerTime((now) => dailyBattleTime(startsAt, now));
  return (
    <p className={classes(surface.cut, text.small, css.warning)}>
      <Picture name="svgs/warning.svg" className={css.sign} />
      <span>
        Daily battle {isLive ? 'is' : 'will be'} <Tag kind="live">{markWords(say('live'))}</Tag>
        {isLive && ' from'} {time}
      </span>
    </p>
  );
}
