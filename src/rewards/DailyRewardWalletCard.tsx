/*
 * Shows today's reward as a card, with a button to collect it while it is waiting and a word about
 * tomorrow otherwise. The card watches the calendar, so a successful claim turns it over without
 * any call from the button. The button is keyed by day, and a new day therefore starts with one
 * that is not busy.
 */
import { useProvider } from '../container/react.ts';
import { Board } from '../ui/boards/Board.tsx';
import { Tag } from '../ui/boards/Tag.tsx';
import { Picture } from '../ui/pictures/Picture.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { CollectKey } from './CollectKey.tsx';
import css from './DailyRewardWalletCard.module.css';
import { rewardCalendarProvider } from './data/rewardCalendar.ts';
import { RewardWorth } from './RewardWorth.tsx';
import { rewardPicture } from './rewardPicture.ts';
import { conditionOf, todaysReward } from './rules/calendar.ts';

/** Today's reward, among the player's money. */
export function DailyRewardWalletCard() {
  const say = useText();
  // Undefined while no calendar is known, and the card then takes no room at all.
  const reward = useProvider(rewardCalendarProvider, ({ data }) => data && todaysReward(data.rewards));
  if (!reward) return null;
  const { desc } = reward;
  // Goes into data-waiting as true or undefined. React would write false out as "false", and a
  // style that asks just for the attribute would still match.
  const isWaiting = conditionOf(reward) === 'waiting';
  return (
    <Board className={css.card} data-waiting={isWaiting || undefined}>
      <span className={css.day}>
        <Tag kind={isWaiting ? 'amber' : 'grey'}>{say('dailyRewards.day', desc.day)}</Tag>
      </span>
      <Picture name={rewardPicture(desc, isWaiting)} className={css.lunch} />
      <p className={css.words}>
        {isWaiting
          ? say('dailyRewards.isHere', <RewardWorth reward={desc} className={text.green} />)
          : say('dailyRewards.claimTomorrow')}
      </p>
      {isWaiting && <CollectKey key={desc.day} reward={reward} width="text" className={css.key!} />}
    </Board>
  );
}
