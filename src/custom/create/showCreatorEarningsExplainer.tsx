/*
 * Shows in a popup how the organizer's earnings come about: the whole cut, then the organizer's
 * share and the platform's. The amounts are taken from the given breakup and are not computed from
 * the percentage, which only appears in a caption. The function opens the popup and hands its
 * close function to the content, which keeps no state.
 */
import type { ReactNode } from 'react';
import type { Reader } from '../../container/ref.ts';
import type { CashBattleRewardBreakup } from '../../models/contestConfig.ts';
import { classes } from '../../ui/classes.ts';
import { CloseButton } from '../../ui/controls/CloseButton.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { add, larger, NO_MONEY, type Paise } from '../../value/paise.ts';
import { TotalEarningsCard } from '../../wallet/balance/TotalEarningsCard.tsx';
import css from './showCreatorEarningsExplainer.module.css';

/** "How do I earn this?" The organizer and the platform each get half of the organizer's cut. */
export function showCreatorEarningsExplainer(
  ref: Reader,
  breakup: CashBattleRewardBreakup,
  percent: number,
): void {
  // The content is built from the breakup passed in here.
  showPopup(
    ref,
    (popup) => <CreatorEarningsExplainer breakup={breakup} percent={percent} onClose={popup.close} />,
    { align: 'bottom', figure: <Picture name="people/hold_scissors_bust.svg" width={232} /> },
  );
}

interface ExplainerProps {
  readonly breakup: CashBattleRewardBreakup;
  /**
   * The whole cut in percent, both shares together. It has to belong to the same terms as the
   * breakup, or caption and amounts would disagree.
   */
  readonly percent: number;
  readonly onClose: () => void;
}

function CreatorEarningsExplainer({ breakup, percent, onClose }: ExplainerProps) {
  const say = useText();
  // The first bubble shows the sum of these two, so shares of 75 and 75 appear as 150. Adding them
  // keeps the three bubbles consistent with each other.
  const { creatorTakeAmount, serviceTakeAmount } = breakup;
  return (
    <div className={css.win}>
      <CloseButton onTap={onClose} className={css.close} />
      <h2 className={classes(text.title, css.title)}>{say('custom.earning')}</h2>
      <p className={classes(text.bold, css.both)}>
        <MarkupText text={['custom.winWin']} highlight={text.green} />
      </p>
      <div className={css.cutting}>
        <Picture name="custom/cut_note.svg" className={css.note} />
        <ExplainerBubble
          className={css.whole}
          caption={say('custom.cutShare', percent)}
          amount={add(creatorTakeAmount, serviceTakeAmount)}
        />
        <ExplainerBubble
          className={css.organizer}
          caption={say('custom.yourHalf')}
          amount={creatorTakeAmount}
          isConditional
        />
        <ExplainerBubble className={css.ours} caption={say('custom.ourHalf')} amount={serviceTakeAmount} />
      </div>
      <TotalEarningsCard amount={creatorTakeAmount} />
      <p className={text.bold}>
        <MarkupText text={['custom.ifFull']} highlight={text.amber} />
      </p>
    </div>
  );
}

/**
 * One amount in the picture of the cut, with its caption.
 */
interface BubbleProps {
  readonly caption: ReactNode;
  readonly amount: Paise;
  /** Has a star, which the last line explains. */
  readonly isConditional?: boolean;
  /**
   * Places the bubble within the picture. It is required, but may be undefined because that is how
   * a lookup in a CSS module is typed.
   */
  readonly className: string | undefined;
}

/**
 * An amount below zero is shown as no money: larger picks NO_MONEY over a negative share, while a
 * positive one passes unchanged.
 */
const ExplainerBubble = ({ caption, amount, isConditional, className }: BubbleProps) => (
  <p className={classes(css.bubble, className)}>
    <span>{caption}</span>
    <span className={css.amount}>
      <Money amount={larger(amount, NO_MONEY)} size="big" />
      {isConditional && <sup>*</sup>}
    </span>
  </p>
);
