/*
 * Draws the drawer for an entry whose fee has nothing missing: the cost, the notes on the contest
 * and the button that joins. JoinDrawer supplies the contest, the state of its figures and both
 * callbacks, so the view keeps no state and leaves the joining to onJoin. The line about winnings
 * is separate, and reads its sum from the global statistics.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatCompactAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { globalStatsForAppNotifierProvider } from '../../wallet/balance/globalStats.ts';
import { isSpecialSlot } from '../rules/slots.ts';
import { BonusUsedLine } from './BonusUsedLine.tsx';
import { DailyBattleWarning } from './DailyBattleWarning.tsx';
import { DiscountedFeeRow, Fee } from './DiscountedFeeRow.tsx';
import { FiguresNotice } from './FiguresNotice.tsx';
import { HeadsUpCommitmentNote } from './HeadsUpCommitmentNote.tsx';
import css from './JoinDrawer.module.css';
import type { EntryViewProps } from './JoinDrawer.tsx';
import { JoinDrawerBonusPanel } from './JoinDrawerBonusPanel.tsx';
import { deductions, joinProperties, sourceOf } from './joinProperties.ts';
import { SpecialSupplyBanner } from './SpecialSupplyBanner.tsx';

/** The drawer of a player whose wallet holds the fee. */
export function JoinView({ contest, slot, figures, onReload, isJoining, onJoin }: EntryViewProps) {
  const say = useText();
  const container = useContainer();
  const { mode, fee } = contest;
  // Stays undefined for a contest without a start, and then the daily battle warning is left out.
  const startsAt = contest.startsAt?.epochMilliseconds;
  // A price of 40 against a full fee of 50 shows both amounts, while equal ones show a single Fee;
  // the button names the price, not the full fee. The button is busy while the figures load. If
  // they failed, it has no handler unless a join is already running, so nobody starts a join on
  // figures that may be old.
  return (
    <>
      <WonByGamers />
      <JoinDrawerBonusPanel fee={fee} showsLowerFee slot={slot}>
        <span className={text.bold}>{say('joinDrawer.entryFee')}</span>
        {fee.price < fee.full ? (
          <DiscountedFeeRow discounted={fee.price} actual={fee.full} />
        ) : (
          <Fee amount={fee.full} />
        )}
      </JoinDrawerBonusPanel>
      <BonusUsedLine fee={fee} />
      {isSpecialSlot(slot) && <SpecialSupplyBanner slot={slot} />}
      {mode === 'dailyBattle' && startsAt !== undefined && <DailyBattleWarning startsAt={startsAt} />}
      <div className={css.note}>
        <HeadsUpCommitmentNote contest={contest} />
      </div>
      <FiguresNotice figures={figures} onReload={onReload} />
      <OutlinedButton
        width="wide"
        busy={isJoining || figures === 'loading'}
        button="joinContest"
        properties={{ ...joinProperties(contest), ...deductions(contest), ...sourceOf(container) }}
        onTap={figures === 'failed' && !isJoining ? undefined : onJoin}
      >
        {isJoining
          ? say('joinDrawer.joining')
          : say('contest.joinKey', <Money key="price" amount={fee.price} />)}
      </OutlinedButton>
    </>
  );
}

function WonByGamers() {
  const say = useText();
  // Statistics of another kind than data have no account to read, so they give undefined. The test
  // below is against undefined and not for truth, so a sum of zero would still be shown.
  const won = useProvider(globalStatsForAppNotifierProvider, (stats) =>
    stats.kind === 'data' ? stats.account.winning.aggregate.lifetime : undefined,
  );
  return (
    <p className={classes(text.bold, css.won)}>
      {won !== undefined && (
        <>
          <Picture name="things/pouch.svg" />
          <span>{say('joinDrawer.wonByGamers', formatCompactAmount(won))}</span>
        </>
      )}
    </p>
  );
}
