import { useServerTime } from '../../services/clock.ts';
import { useText } from '../../services/localization.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { daysBetween } from '../rules/startText.ts';
import css from './notes.module.css';

/** "Today, 5:30 PM", "Tomorrow, 5 PM", "03 Mar, 9 AM" */
export function dailyBattleTime(startsAt: number, now: number): string {
  const day = ['Today', 'Tomorrow'][daysBetween(now, startsAt)];
  const time = formatDate(startsAt, new Date(startsAt).getMinutes() === 0 ? 'h a' : 'h:mm a');
  return `${day ?? formatDate(startsAt, 'dd MMM')}, ${time}`;
}

/** A daily battle counts from a set time on, whenever somebody joins. */
export function DailyBattleWarning({ startsAt }: { startsAt: number }) {
  const say = useText();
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
