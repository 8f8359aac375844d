import { useContainer, useProvider } from '../../container/react.ts';
import { useText } from '../../services/localization.ts';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatAmount, formatCompactNumber } from '../../ui/text/formatAmount.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { globalStatsForAppNotifierProvider } from '../../wallet/balance/globalStats.ts';
import { factsOf } from '../rules/contestFacts.ts';
import { isSpecialSlot } from '../rules/slots.ts';
import { BonusUsedLine } from './BonusUsedLine.tsx';
import { DailyBattleWarning } from './DailyBattleWarning.tsx';
import { DiscountedFeeRow, Fee } from './DiscountedFeeRow.tsx';
import { reducedFee } from './entryFee.ts';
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
  const { config, entryInfo, mode } = factsOf(contest);
  const { entryFee } = config;
  const startsAt = contest.cashBattle?.startsAt?.epochMilliseconds;
  const price = reducedFee(contest);
  return (
    <>
      <WonByGamers />
      <JoinDrawerBonusPanel breakUp={entryInfo.feeBreakUp} entryFee={entryFee} showsLowerFee slot={slot}>
        <span className={text.bold}>{markWords(say('joinDrawer.entryFee'))}</span>
        {price < entryFee ? (
          <DiscountedFeeRow discounted={price} actual={entryFee} />
        ) : (
          <Fee amount={formatAmount(entryFee)} />
        )}
      </JoinDrawerBonusPanel>
      <BonusUsedLine breakUp={entryInfo.feeBreakUp} />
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
        {isJoining ? 'Joining' : say('howTo.join')}
      </OutlinedButton>
    </>
  );
}

function WonByGamers() {
  const say = useText();
  const won = useProvider(globalStatsForAppNotifierProvider, (stats) =>
    stats.kind === 'data' ? stats.account.winning.aggregate.lifetime : undefined,
  );
  return (
    <p className={classes(text.bold, css.won)}>
      {won !== undefined && (
        <>
          <Picture name="things/pouch.svg" />
          <span>{markWords(say('joinDrawer.wonByGamers', formatCompactNumber(won)))}</span>
        </>
      )}
    </p>
  );
}
