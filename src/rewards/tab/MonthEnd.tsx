/*
 * Chooses the closing panel by the state of the whole calendar: a short line with sweets until
 * isAllCollected holds for the rewards, and after that the congratulation with fireworks.
 */
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { DailyLoginQuestReward } from '../dailyRewards.ts';
import { isAllCollected } from '../rules/calendar.ts';
import css from './MonthEnd.module.css';

/** What waits at the end of the month, and the feast once every day has been collected. */
export function MonthEnd({ rewards }: { rewards: readonly DailyLoginQuestReward[] }) {
  const say = useText();
  // The line gets the length of the whole calendar, not what is left of it: with 28 rewards, 10 of
  // them collected, it is still given 28.
  if (!isAllCollected(rewards)) {
    return (
      <section className={css.end}>
        <Picture name="rewards/sweets.svg" className={css.sweets} />
        <p className={classes(text.head, css.words)}>{say('dailyRewards.completeDays', rewards.length)}</p>
      </section>
    );
  }
  return (
    <section className={css.end}>
      <Picture name="svgs/rays.svg" className={css.rays} />
      <Picture name="rewards/fireworks.svg" className={css.fireworks} />
      <Picture name="rewards/bath.svg" className={css.bath} />
      <h2 className={classes(text.mega, text.inked, css.title)}>{say('dailyRewards.congratulations')}</h2>
      <p>{say('dailyRewards.moreTomorrow')}</p>
    </section>
  );
}
