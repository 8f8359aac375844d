/*
 * Words the start of a daily battle as a short phrase and sets it into a warning. Both the phrase
 * and the choice between the two warnings are worked out from server time.
 */
import type { Texts } from '../../services/language/localization.ts';
import { useServerTime } from '../../services/time/clock.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { daysBetween } from '../rules/startText.ts';
import css from './notes.module.css';

/** "Today, 5:30 PM", "Tomorrow, 5 PM", "03 Mar, 9 AM" */
export function dailyBattleTime(startsAt: number, now: number, say: Texts): string {
  // The number of days is the index: 0 finds today, 1 finds tomorrow, and anything else finds
  // nothing, so the date is written instead. From 31 January to 1 February is 1.
  const day = (['date.today', 'date.tomorrow'] as const)[daysBetween(now, startsAt)];
  // A full hour drops its minutes: 17:00 gives 5 PM, 17:30 gives 5:30 PM.
  const time = formatDate(startsAt, new Date(startsAt).getMinutes() === 0 ? 'h a' : 'h:mm a', say);
  return `${day ? say(day) : formatDate(startsAt, 'dd MMM', say)}, ${time}`;
}

/** A daily battle counts from a set time on, whenever somebody joins. */
export function DailyBattleWarning({ startsAt }: { startsAt: number }) {
  const say = useText();
  const isLive = useServerTime((now) => startsAt < now);
  const time = useServerTime((now) => dailyBattleTime(startsAt, now, say.plain));
  return (
    <p className={classes(surface.cut, text.small, css.warning)}>
      <Picture name="svgs/warning.svg" className={css.sign} />
      {say(
        isLive ? 'joinDrawer.dailyIsLive' : 'joinDrawer.dailyWillBeLive',
        time,
        <Tag kind="live">{say('live')}</Tag>,
      )}
    </p>
  );
}
