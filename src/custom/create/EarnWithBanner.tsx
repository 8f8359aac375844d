/*
 * Lets the organizer set their cut of the fees with a slider and shows the money that the cut
 * brings. The slider writes serviceTakeRate to the shared draft, and the percentage shown is read
 * back from that draft. The amount comes ready from the provider of the prize pool breakup, so no
 * money is calculated here. A tap on the question below the amount opens an explainer that gets
 * the same breakup.
 */
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { RangeSlider } from '../../ui/controls/RangeSlider.tsx';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { formatNumber } from '../../ui/text/formatNumber.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { larger, NO_MONEY } from '../../value/paise.ts';
import { customTournamentInfoNotifierProvider } from '../data/draft.ts';
import {
  currentUserCreatedCashBattlePrizePoolBreakupNotifierProvider,
  useDraft,
} from '../data/draftFields.ts';
import { MAX_CUT, MIN_CUT } from '../rules/limits.ts';
import css from './EarnWithBanner.module.css';
import { showCreatorEarningsExplainer } from './showCreatorEarningsExplainer.tsx';

/** The organizer's share of the fees, and what it earns them. */
export function EarnWithBanner() {
  const say = useText();
  return (
    <Board className={css.banner}>
      <div className={css.tag}>
        <Tag kind="amber">{say('custom.earnWith')}</Tag>
      </div>
      <OrganizerCutEditor />
    </Board>
  );
}

function OrganizerCutEditor() {
  const say = useText();
  // Used only for writing. The rate that is shown comes from useDraft below, so a change made
  // elsewhere in the draft moves the slider too.
  const draft = useNotifier(customTournamentInfoNotifierProvider);
  const cut = useDraft(({ serviceTakeRate }) => serviceTakeRate);
  // Shared by the heading, the slider's value text and the labels of its two ends, so that they
  // all write a rate in the same way.
  const percent = (value: number) => `${formatNumber(value)}%`;
  return (
    <>
      <div className={css.head}>
        <h2 className={text.head}>{say('custom.cut')}</h2>
        <span className={css.cut}>{percent(cut)}</span>
      </div>
      <RangeSlider
        label={say.plain('custom.cut')}
        value={cut}
        valueText={percent(cut)}
        min={MIN_CUT}
        max={MAX_CUT}
        thing="custom/scissors.svg"
        color="var(--green)"
        ends={[say.plain('custom.min', percent(MIN_CUT)), say.plain('custom.max', percent(MAX_CUT))]}
        onChange={(serviceTakeRate) => draft.change({ serviceTakeRate })}
      />
      <Earnings />
    </>
  );
}

function Earnings() {
  const say = useText();
  const container = useContainer();
  // Only the take is needed for drawing. It is compared with NO_MONEY below, so a smaller take is
  // shown as NO_MONEY.
  const earned = useProvider(
    currentUserCreatedCashBattlePrizePoolBreakupNotifierProvider,
    ({ creatorTakeAmount }) => creatorTakeAmount,
  );
  const explain = () => {
    trackEvent(container, 'howDoIEarnThisPopup');
    // Both providers are read when the key is tapped, so the explainer gets the values of that
    // moment and the whole breakup, not just the take. The rate loses its fraction: 7.5 is passed
    // as 7.
    const { serviceTakeRate } = container.read(customTournamentInfoNotifierProvider);
    showCreatorEarningsExplainer(
      container,
      container.read(currentUserCreatedCashBattlePrizePoolBreakupNotifierProvider),
      Math.trunc(serviceTakeRate),
    );
  };
  return (
    <div className={css.get}>
      <p>
        <span className={text.bold}>{say('custom.youGet')}</span>{' '}
        <span className={classes(text.green, css.earned)}>
          <Money amount={larger(earned, NO_MONEY)} size="prize" />
          <sup>*</sup>
        </span>
      </p>
      <TrackedTapArea hasText onTap={explain} className={classes(text.small, css.why)}>
        <span>{say('custom.howEarn')}</span>
        <Glyph name="info" />
      </TrackedTapArea>
    </div>
  );
}
