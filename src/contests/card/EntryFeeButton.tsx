/*
 * Draws the button by which a player enters a contest. A contest that asks for a code gets a
 * button leading to the code page; for others the price is shown and a tap goes to `useFeeTap`.
 * While the joining is awaited, the price gives way to a "joining" text. The wide form for the
 * contest's own page and the narrow one for cards differ in wording, highlight and in what they
 * report.
 */
import { useProvider } from '../../container/react.ts';
import { useNavigation, usePrepared } from '../../navigation/navigation.ts';
import { useSwitch } from '../../services/config/config.ts';
import { buttonDiscount, isBonusNotable, isFree } from '../../ticket/entryFee.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import type { Contest } from '../contest.ts';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { isAwaitedProvider } from '../data/isAwaited.ts';
import { useNeedsCode } from '../data/privateCode.ts';
import { prepareJoinDrawer, useFeeTap } from '../join/useFeeTap.ts';
import css from './EntryFeeButton.module.css';

interface EntryFeeButtonProps {
  readonly contest: Contest;
  /** At the foot of the contest's own page. */
  readonly isWide?: boolean;
  /** The special time or offer under which the contest was opened. */
  readonly slot?: ContestSlotTypeEnum | undefined;
}

/** Joins for the fee that it shows, or leads to the field for the code that a private contest asks for. */
export function EntryFeeButton(props: EntryFeeButtonProps) {
  // Two components rather than one with a condition, so the hooks for fee and joining run only
  // when there is a fee to show.
  return useNeedsCode(props.contest) ? <EnterCode {...props} /> : <EntryFee {...props} />;
}

function EnterCode({ isWide }: EntryFeeButtonProps) {
  const say = useText();
  const navigation = useNavigation();
  return (
    <OutlinedButton width={isWide ? 'wide' : 'text'} onTap={() => navigation.push('joinCustomContest')}>
      {say('custom.enterCode')}
    </OutlinedButton>
  );
}

/** Joins, and shows the price. */
function EntryFee({ contest, isWide, slot }: EntryFeeButtonProps) {
  const showsOff = useSwitch('enable_contest_bonus_amount');
  const countsPlayers = useSwitch('player_count_test');
  // Only an explicit `false` counts as new. While the user is not known the comparison gives
  // `false`, so nobody is highlighted by mistake.
  const isNew = useProvider(currentUserStateNotifierProvider, (user) => user?.firstContestFinished === false);
  const say = useText();
  const enter = useFeeTap(contest, slot);
  const prepare = usePrepared(prepareJoinDrawer);
  const isAwaited = useProvider(isAwaitedProvider(contest));
  const { isLocked, fee } = contest;
  // Stays `undefined` while the switch is off, and the corner below then has no tag.
  const off = showsOff ? buttonDiscount(fee) : undefined;
  // Must come after the hooks above, since React needs them in the same order at each render. The
  // width of 104 matches the normal button, so a card's button keeps its size when its text
  // changes.
  if (isAwaited) {
    return (
      <OutlinedButton width={isWide ? 'wide' : 104} onTap={enter}>
        {say('joinDrawer.joining')}
      </OutlinedButton>
    );
  }
  // With a full fee of 25 and a price of 15, the 25 is shown as the former price and the 15 after
  // it. If the reduction makes it free, the word for free takes the second place.
  const isReduced = fee.price < fee.full;
  const price = (
    <>
      {isReduced && <Money amount={fee.full} was />}
      {isFree(fee) ? say('joinDrawer.free') : <Money amount={fee.price} />}
    </>
  );
  // The label spells the price out for screen readers, as two amounts side by side would not say
  // which one is due. A locked contest gets a dimmed look and a lock, but its tap still goes to
  // `enter`. The highlight is for new players on narrow buttons only, and needs an unlocked
  // contest with a notable bonus.
  return (
    <span ref={prepare} className={classes(css.fee, isWide && css.wide)}>
      <OutlinedButton
        className={isLocked ? surface.off : undefined}
        label={
          isFree(fee)
            ? say.plain('joinDrawer.joinFree')
            : say.plain(
                isReduced ? 'contest.joinForLess' : 'contest.joinFor',
                formatAmount(fee.price),
                formatAmount(fee.full),
              )
        }
        width={isWide ? 'wide' : 104}
        highlight={!isWide && isNew && !isLocked && isBonusNotable(fee)}
        corner={off !== undefined && <Tag kind="red">-{off}%</Tag>}
        {...(isWide
          ? { button: 'contestDetailEntryFee' }
          : {
              button: 'entryFee',
              properties: { type: 'entry_fee_in_button', playerCountTestEnabled: countsPlayers },
            })}
        onTap={enter}
      >
        {!isWide
          ? price
          : isFree(fee)
            ? say('joinDrawer.joinFree')
            : say('contest.joinKey', <span className={css.price}>{price}</span>)}
      </OutlinedButton>
      {isLocked && <Picture name="svgs/lock.svg" label={say.plain('contest.locked')} className={css.lock} />}
    </span>
  );
}
