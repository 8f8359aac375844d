/*
 * Lays out one week of the calendar by sorting its rewards into collected, current and coming,
 * each with its own look. The week supplies the days to draw, while the whole calendar tells which
 * day is current and whether anything still waits. The big milestone among the coming days is
 * widened to fill its row. A congratulation above and the foot below depend on whether the whole
 * week is collected.
 */
import type { ReactNode } from 'react';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { DailyLoginQuestReward } from '../dailyRewards.ts';
import { RewardWorth } from '../RewardWorth.tsx';
import { rewardPicture } from '../rewardPicture.ts';
import {
  amountOf,
  conditionOf,
  currentDay,
  isAllCollected,
  isAnyWaiting,
  isBigMilestone,
  isBonusCash,
} from '../rules/calendar.ts';
import { congratulationFor } from '../rules/congratulationFor.ts';
import { CurrentDay } from './CurrentDay.tsx';
import css from './Week.module.css';

interface WeekProps {
  readonly week: readonly DailyLoginQuestReward[];
  /** Of the whole calendar. */
  readonly rewards: readonly DailyLoginQuestReward[];
  readonly isAhead: boolean;
}

const COLUMNS = 3;

/** What was collected lies above the current day, what is to come below it. */
export function Week({ week, rewards, isAhead }: WeekProps) {
  const collected = week.filter((reward) => conditionOf(reward) === 'collected');
  // The current day is sought in the whole calendar, so in another week nothing matches and no
  // CurrentDay is drawn.
  const current = week.find(({ desc }) => desc.day === currentDay(rewards));
  // The current reward is left out by identity, which works because find and filter return the
  // same objects from week.
  const coming = week.filter((reward) => reward !== current && conditionOf(reward) !== 'collected');
  // Columns left for the last coming day once those before it have taken one each. With 4 coming,
  // 3 fill a row and the last gets 3 - (3 % 3) = 3; with 5 it gets 2, with 6 it gets 1. With none
  // coming the value is not used.
  const left = COLUMNS - ((coming.length - 1) % COLUMNS);
  // The last day is read without a check, so week must not be empty; RewardDays mounts this
  // component only for a week that has days.
  return (
    <section className={css.week}>
      {isAllCollected(week) && <Congratulation day={week.at(-1)!.desc.day} />}
      {collected.length > 0 && (
        <ul className={css.collected}>
          {collected.map((reward) => (
            <CollectedDay key={reward.desc.day} reward={reward} />
          ))}
        </ul>
      )}
      {current && <CurrentDay key={current.desc.day} reward={current} />}
      {coming.map((reward) => (
        <ComingDay key={reward.desc.day} reward={reward} columns={isBigMilestone(reward.desc) ? left : 1} />
      ))}
      <Foot week={week} isAhead={isAhead} isMoreWaiting={isAnyWaiting(rewards)} />
    </section>
  );
}

function CollectedDay({ reward: { desc } }: { reward: DailyLoginQuestReward }) {
  const say = useText();
  return (
    <li className={classes(surface.cut, css.past)}>
      {say('dailyRewards.day', desc.day)}
      <span className={css.got}>
        <Money amount={amountOf(desc)} />
        <Glyph name="check" />
      </span>
    </li>
  );
}

/** The last day of a week takes what is left of its row. */
function ComingDay({ reward: { desc }, columns }: { reward: DailyLoginQuestReward; columns: number }) {
  const say = useText();
  const isGoal = isBigMilestone(desc);
  const day = say('dailyRewards.day', desc.day);
  // For an ordinary day this is false, which lets the small board below fall back to the bonus or
  // percent sign.
  const picture = isGoal && <Picture name={rewardPicture(desc, false)} className={css.lunch} />;
  // Only a milestone is ever given more than one column. If just one is left for it, it takes the
  // small board below, still lifted and with its own picture. Two columns add the narrow style,
  // three do not.
  if (columns > 1) {
    return (
      <Board
        kind="lift"
        className={classes(css.goal, columns < COLUMNS && css.narrow)}
        style={{ gridColumn: `span ${columns}` }}
      >
        <Tag>{day}</Tag>
        <RewardWorth reward={desc} className={classes(text.green, css.much)} />
        {picture}
      </Board>
    );
  }
  return (
    <Board kind={isGoal ? 'lift' : undefined} className={css.coming}>
      <span className={text.soft}>{day}</span>
      {picture || (
        <Picture name={isBonusCash(desc) ? 'svgs/bonus.svg' : 'rewards/percent.svg'} className={css.sign} />
      )}
      <Money amount={amountOf(desc)} className={isGoal ? text.green : undefined} />
      {!isBonusCash(desc) && <span>{say('dailyRewards.depositBonus')}</span>}
    </Board>
  );
}

function Congratulation({ day }: { day: number }) {
  const say = useText();
  // The right-hand picture is mirrored to face the left one, except when it has digits, which
  // would read backwards.
  const { picture, line, hasDigits } = congratulationFor(day);
  return (
    <div className={css.congratulation}>
      <Picture name={picture} className={css.cheer} />
      <p>
        <b className={text.head}>{say('dailyRewards.congratulations')}</b>
        <span>{say(line)}</span>
      </p>
      <Picture name={picture} className={classes(css.cheer, !hasDigits && css.mirrored)} />
    </div>
  );
}

interface FootProps extends Pick<WeekProps, 'week' | 'isAhead'> {
  readonly isMoreWaiting: boolean;
}

function Foot({ week, isAhead, isMoreWaiting }: FootProps) {
  const say = useText();
  // Later cases replace earlier ones: the plain goal, then the hint for a week ahead, then a fully
  // collected week, which outweighs both.
  let words: ReactNode = say('dailyRewards.completeDays', week.length);
  if (isAhead) words = <b>{say('dailyRewards.collectFirst', week.length)}</b>;
  if (isAllCollected(week)) {
    // A promise of more tomorrow would mislead while a reward can still be collected, in whichever
    // week it lies, so the foot is dropped.
    if (isMoreWaiting) return null;
    words = say('dailyRewards.moreTomorrow');
  }
  return (
    <p className={css.foot}>
      <Picture name="rewards/sweets.svg" className={css.sweets} />
      <span>{words}</span>
    </p>
  );
}
