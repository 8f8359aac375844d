/*
 * Turns a contest into the headline of its card: a title for practice contests, otherwise a
 * caption with an amount below it. `PrizeSummary` picks label and amount by the contest's mode,
 * and hands `Guaranteed` a callback that reports the opening of its tooltip to analytics.
 * `Guaranteed` also works without that callback.
 */
import { useContainer } from '../../container/react.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { classes } from '../../ui/classes.ts';
import { TapTooltip } from '../../ui/hints/TapTooltip.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatWholeAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { firstPrize, prizePool } from '../rules/prizes.ts';
import css from './PrizeSummary.module.css';

/** The largest thing on a card: what there is to win. */
export function PrizeSummary({ contest }: { contest: Contest }) {
  const container = useContainer();
  const say = useText();
  const { mode, isGuaranteed, isPractice, isScheduled } = contest;
  // Stays below both hooks, since React needs the same hooks in the same order on each render.
  if (isPractice)
    return <p className={classes(text.title, text.inked, css.training)}>{say('trainingGround')}</p>;
  // Decides label and amount together: the first prize alone in this mode, the whole pool in the
  // others.
  const isKing = mode === 'kingOfTheHill';
  const label = say(isKing ? 'contest.prize' : 'prizePool');
  // Moves the label from the caption to behind the amount. The two checks below exclude each
  // other, so it shows exactly once.
  const isMega = mode === 'mega' && isScheduled;
  // Withheld for king of the hill, where opening the tooltip sends no event.
  const report = () =>
    trackEvent(container, 'guaranteedTooltipViewed', { type: 'guaranteed_on_top_with_text' });
  return (
    <div className={css.summary}>
      <p className={css.caption}>
        {isKing && <Picture name="contest/rank1.svg" className={css.sign} />}
        {!isMega && <span>{label}</span>}
        {isGuaranteed && <Guaranteed onOpen={isKing ? undefined : report} />}
      </p>
      <p className={text.inked}>
        {isKing ? (
          <Money amount={firstPrize(contest)} size="prize" />
        ) : (
          <Money amount={prizePool(contest)} format={formatWholeAmount} size="prize" />
        )}
        {isMega && <span className={css.label}>{label}</span>}
      </p>
    </div>
  );
}

/** Marks prizes that are paid in full however few players join. */
export function Guaranteed({ onOpen }: { onOpen?: (() => void) | undefined }) {
  const say = useText();
  return (
    <TapTooltip
      hasText
      content={say('toolTips.guaranteedWinnings')}
      {...(onOpen && { onOpen })}
      className={css.guaranteed}
    >
      <Picture name="contest/guaranteed.svg" className={css.sign} />
      {markWords(say.plain('contestModeList.guaranteed').toUpperCase())}
    </TapTooltip>
  );
}
