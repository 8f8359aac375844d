/*
 * Shows the day that is next to be collected as a large board. A waiting reward gets a
 * `CollectKey`, which does the claiming; a locked one gets a button that turns the board to its
 * back. `side` drives the turning classes, the back's `aria-hidden` and the banner below, and a
 * timer brings the front round again.
 */
import { useEffect, useRef, useState } from 'react';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { bringIntoView } from '../../ui/lists/bringIntoView.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { CollectKey } from '../CollectKey.tsx';
import type { DailyLoginQuestReward } from '../dailyRewards.ts';
import { RewardWorth } from '../RewardWorth.tsx';
import { rewardPicture } from '../rewardPicture.ts';
import { conditionOf, isBigMilestone, isBonusCash } from '../rules/calendar.ts';
import css from './CurrentDay.module.css';

const TURN_MS = 800;
/**
 * Added to the turn, this makes 1800 ms from the tap until the board starts back, so the time for
 * turning is not taken from the time for reading.
 */
const SHOW_BACK_MS = 1_000;

/** The day to collect next. One that is still locked turns over when it is tapped, and says when to come. */
export function CurrentDay({ reward }: { reward: DailyLoginQuestReward }) {
  const say = useText();
  const { desc } = reward;
  const isWaiting = conditionOf(reward) === 'waiting';
  // A week's or month's reward is drawn large and stays shut even while it waits; other rewards
  // open when they can be collected.
  const isBig = isBigMilestone(desc);
  // Undefined until the first tap, so that neither the turned nor the returned class is set on a
  // fresh board. Starting with `front` would give it the returned class without its ever having
  // been turned.
  const [side, setSide] = useState<'front' | 'back'>();
  const board = useRef<HTMLDivElement>(null);
  // Runs once after mounting, when the ref has been filled, which is why `board.current` can be
  // asserted.
  useEffect(() => bringIntoView(board.current!), []);
  useEffect(() => {
    // Only the back needs a timer. Setting `front` runs this effect again, and it stops here, so
    // the board turns back once for each tap.
    if (side !== 'back') return;
    const timer = setTimeout(() => setSide('front'), TURN_MS + SHOW_BACK_MS);
    // Clears the timer if the board is unmounted or the side changes before it fires.
    return () => clearTimeout(timer);
  }, [side]);
  return (
    <div ref={board} className={css.place}>
      <div className={classes(css.turning, side === 'back' && css.turned, side === 'front' && css.returned)}>
        <Board className={classes(css.front, !isWaiting && css.shut)}>
          <div className={classes(surface.inset, css.scene)}>
            <Picture name="places/lunch.webp" className={css.terrace} />
          </div>
          <div className={css.table}>
            <Picture name={isWaiting ? 'rewards/hungry.svg' : 'rewards/waiting.svg'} className={css.player} />
            <Picture
              // The steam of the large one would hide the player's face, so it stays closed.
              name={rewardPicture(desc, isWaiting && !isBig)}
              className={classes(css.lunch, isBig && css.large)}
            />
          </div>
          <div className={css.words}>
            <Tag kind="amber">{say('dailyRewards.day', desc.day)}</Tag>
            <RewardWorth reward={desc} size="prize" className={classes(text.green, text.inked, css.worth)} />
            {!isBonusCash(desc) && <b className={text.inked}>{say('dailyRewards.depositBonus')}</b>}
          </div>
          <div className={css.key}>
            {isWaiting ? (
              <CollectKey reward={reward} width="wide" />
            ) : (
              <OutlinedButton width="wide" className={surface.off!} onTap={() => setSide('back')}>
                {say('dailyRewards.collectTomorrow')}
              </OutlinedButton>
            )}
          </div>
        </Board>
        {!isWaiting && (
          <Board kind="lift" className={css.back} aria-hidden={side !== 'back'}>
            <Picture name={rewardPicture(desc, false)} className={css.hidden} />
            <p className={text.title}>{say('dailyRewards.tomorrow')}</p>
          </Board>
        )}
      </div>
      <p className={classes(css.banner, side === 'back' && css.seen)} role="status">
        {side === 'back' && <Tag kind="amber">{say('dailyRewards.comeBack')}</Tag>}
      </p>
    </div>
  );
}
