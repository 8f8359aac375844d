/*
 * Draws one day of the reward calendar and lets its reward be claimed without leaving the popup. A
 * tap takes `step` from resting to claiming, and a successful claim ends either in `onCelebrate`
 * or in collected, which sets the card's timeline going. The timeline is chosen by the day's
 * condition, and its frames report back through `isShut` when the picture may be swapped.
 */
import { useMemo, useState } from 'react';
import { useNotifier, useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useTimeline } from '../../ui/motion/useTimeline.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { usePreparedCelebration } from '../crowning/usePreparedCelebration.ts';
import type { DailyLoginQuestReward } from '../dailyRewards.ts';
import { isRewardWaitingProvider, rewardCalendarProvider } from '../data/rewardCalendar.ts';
import { RewardWorth } from '../RewardWorth.tsx';
import { rewardPicture } from '../rewardPicture.ts';
import { conditionOf, isBigMilestone } from '../rules/calendar.ts';
import css from './DayCard.module.css';
import { popupTimeline, UNSEEN_AT_MS } from './popupTimeline.ts';

interface DayCardProps {
  readonly reward: DailyLoginQuestReward;
  readonly onVisit: () => void;
  /** A week or the month is complete. */
  readonly onCelebrate: () => void;
}

/** One day of the popup. Its reward is collected in place. */
export function DayCard({ reward, onVisit, onCelebrate }: DayCardProps) {
  const say = useText();
  const { desc } = reward;
  const calendar = useNotifier(rewardCalendarProvider);
  // An ordinary day goes resting, claiming, collected. A failed claim goes back to resting, and a
  // big milestone never gets as far as collected, because the popup closes for the celebration.
  const [step, setStep] = useState<'resting' | 'claiming' | 'collected'>('resting');
  // The calendar tells at once that it is collected, while the card still shows how.
  const condition = step === 'resting' ? conditionOf(reward) : 'waiting';
  const isWaiting = condition === 'waiting';
  const hasCollected = step === 'collected';
  // Yesterday's may wait beside today's.
  const isAnotherWaiting = useProvider(isRewardWaitingProvider);
  // The condition is pinned to waiting during and after the claim, so the timeline does not change
  // when the calendar reports the reward as claimed. The timeline of a collected day holds the
  // buttons still, and the movement would be lost.
  const timeline = useMemo(() => popupTimeline(condition), [condition]);
  // This never returns to false within one card. The popup keys the card by day, so choosing
  // another day starts with fresh state.
  const [isShut, setIsShut] = useState(false);
  const card = useTimeline<HTMLDivElement>(timeline, {
    at: hasCollected ? undefined : 0,
    // The picture's opacity is 0 from 150 to 1400 ms, so swapping the open one for the shut one
    // from 500 ms on goes unseen. Later frames set the same value again, which changes nothing.
    onFrame: (time) => time >= UNSEEN_AT_MS && setIsShut(true),
  });

  const untilReady = usePreparedCelebration(isBigMilestone(desc));
  // The step stays at claiming while `untilReady` is awaited, so the button remains busy until
  // `onCelebrate` takes over.
  const collect = async () => {
    setStep('claiming');
    if (!(await calendar.claim(reward))) setStep('resting');
    else if (isBigMilestone(desc)) {
      await untilReady();
      onCelebrate();
    } else setStep('collected');
  };
  return (
    <div ref={card} className={css.card}>
      <div className={classes(surface.cut, css.prize)}>
        <Picture name={rewardPicture(desc, isWaiting && !isShut)} className={css.lunch} />
        <div className={css.words}>
          <span className={css.day}>
            <Tag kind={isWaiting && !isShut ? 'amber' : 'grey'}>{say('dailyRewards.day', desc.day)}</Tag>
          </span>
          <RewardWorth reward={desc} className={classes(text.green, css.worth)} />
          <span className={css.said}>
            {isWaiting && <span className={css.forYou}>{say('dailyRewards.justForYou')}</span>}
            {(hasCollected || condition === 'collected') && (
              <b className={classes(text.green, css.collected)}>{say('dailyRewards.collected')}</b>
            )}
          </span>
        </div>
      </div>
      <div className={css.keys}>
        {isWaiting && (
          <div className={css.collect} inert={hasCollected}>
            <OutlinedButton width="wide" button="claimDailyStreak" busy={step === 'claiming'} onTap={collect}>
              {say('dailyRewards.collect')}
            </OutlinedButton>
          </div>
        )}
        {(hasCollected || !isWaiting) && (
          <div className={css.visit}>
            <OutlinedButton width="wide" onTap={onVisit}>
              {say('dailyRewards.visit')}
            </OutlinedButton>
          </div>
        )}
      </div>
      <p className={css.comeBack}>
        {hasCollected && say(isAnotherWaiting ? 'dailyRewards.dontMissOut' : 'dailyRewards.moreNextTime')}
        {condition === 'collected' && say('dailyRewards.dontMissOut')}
      </p>
    </div>
  );
}
