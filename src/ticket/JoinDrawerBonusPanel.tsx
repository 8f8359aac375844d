/*
 * Draws the panel around the fee: the fee itself comes in as children, and below it stand the
 * lines that tell how much bonus, own money and winnings pay for it. The amounts are taken from
 * the ticket's fee as they are; nothing is added up here. While the fee is undefined, the labels
 * already stand there and the amounts fill in later. The line for own money carries a tooltip with
 * its two parts, and the hint at a lower fee needs the caller's flag, a known lowest price and a
 * switch from the config.
 */
import type { CSSProperties, ReactNode } from 'react';
import { useSwitch } from '../services/config/config.ts';
import surface from '../ui/boards/surfaces.module.css';
import { Tag } from '../ui/boards/Tag.tsx';
import { classes } from '../ui/classes.ts';
import { TapTooltip } from '../ui/hints/TapTooltip.tsx';
import { Glyph } from '../ui/pictures/Glyph.tsx';
import { Picture } from '../ui/pictures/Picture.tsx';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { MarkupText } from '../ui/text/MarkupText.tsx';
import { Money } from '../ui/text/Money.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import { NO_MONEY, type Paise } from '../value/paise.ts';
import { type EntryFee, isFree } from './entryFee.ts';
import css from './JoinDrawerBonusPanel.module.css';
import type { Ticket } from './Ticket.ts';

interface PanelProps {
  /** The fee itself, as the drawer shows it. */
  readonly children: ReactNode;
  /** The amounts of the lines come as soon as they are known. */
  readonly ticket: Pick<Ticket, 'fee' | 'special'>;
  /** Says how much lower the fee would be with more bonus. */
  readonly showsLowerFee?: boolean;
}

/** What an entry costs, and which of the player's money pays for it. */
export function JoinDrawerBonusPanel({ children, ticket, showsLowerFee }: PanelProps) {
  const say = useText();
  const { fee, special } = ticket;
  // An unknown fee counts as one with lines, so the labels show before the amounts come. Only a
  // known fee of which nothing is taken hides them. A fee that bonus pays in full keeps its lines,
  // because isFree looks at what is taken and not at the price that is left.
  const hasLines = !fee || !isFree(fee);
  return (
    <section
      className={classes(surface.cut, css.panel, hasLines && css.withLines, special && css.special)}
      style={special && ({ '--slot': special.color } as CSSProperties)}
    >
      <div className={css.fee}>
        {special && <Picture name={special.art} className={css.art} />}
        {children}
      </div>
      {hasLines && (
        <ul className={css.lines}>
          <li className={css.source}>{say('joinDrawer.paidFrom')}</li>
          <BreakdownLine
            amount={fee?.bonus}
            label={say('joinDrawer.bonus')}
            sign={<Picture name="things/bonus.svg" />}
          >
            {fee && fee.bonus > NO_MONEY && (
              <span className={css.applied}>
                <Tag kind="green">{say('walletScreen.discountApplied')}</Tag>
              </span>
            )}
          </BreakdownLine>
          <BreakdownLine
            className={css.own}
            amount={fee?.ownMoney}
            label={say('walletScreen.unutilised')}
            sign={<Picture name="things/pouch.svg" />}
            info={fee && <OwnMoney fee={fee} />}
          />
          <BreakdownLine
            amount={fee?.winnings}
            label={say('joinDrawer.winning')}
            sign={<Picture name="things/coin.svg" />}
          />
          {showsLowerFee && fee?.lowest !== undefined && <LowerEntryFeeHint lowest={fee.lowest} />}
        </ul>
      )}
    </section>
  );
}

interface LineProps {
  /**
   * Undefined means not known yet, and the line then has a label only. Zero is a known amount and
   * is shown.
   */
  readonly amount: Paise | undefined;
  readonly label: ReactNode;
  readonly sign?: ReactNode;
  readonly info?: ReactNode;
  readonly className?: string | undefined;
  readonly children?: ReactNode;
}

const BreakdownLine = ({ amount, label, sign, info, className, children }: LineProps) => (
  <li className={classes(css.line, className)}>
    {amount !== undefined && <Money amount={amount} />}
    {children}
    <span className={css.name}>
      {sign}
      <span>{label}</span>
      {info}
    </span>
  </li>
);

/**
 * Splits the amount of the line it belongs to: ownMoney is deposit plus depositBonus, so parts of
 * 0.10 and 0.20 stand behind a line of 0.30.
 */
function OwnMoney({ fee }: { fee: EntryFee }) {
  const say = useText();
  const parts = (
    <ul className={css.parts}>
      <BreakdownLine amount={fee.deposit} label={say('joinDrawer.deposit')} />
      <BreakdownLine amount={fee.depositBonus} label={say('walletScreen.depositBonus')} />
    </ul>
  );
  return (
    <TapTooltip
      label={say.plain('walletScreen.about', say.plain('walletScreen.unutilised'))}
      content={parts}
      durationMs={5000}
      fill="var(--page)"
      line="var(--edge)"
      className={css.info}
    >
      <Glyph name="info" />
    </TapTooltip>
  );
}

/**
 * The price if all the bonus that counts were used: for a fee of 25 with a bonus of 5 and 7 more
 * possible, 13. Below 0.50 more, lowest is undefined and the panel leaves this hint out.
 */
function LowerEntryFeeHint({ lowest }: { lowest: Paise }) {
  const say = useText();
  const isOn = useSwitch('enable_bonus_util');
  // Stays below the hooks, since React needs them called in the same order at each render.
  if (!isOn) return null;
  return (
    <li className={classes(css.line, css.lower)}>
      <MarkupText
        text={['joinDrawer.lowerFee', formatAmount(lowest)]}
        highlight={classes(text.amber, css.strong)}
        items={[<Picture key="bonus" name="things/bonus.svg" label={say.plain('joinDrawer.bonus')} />]}
        itemAlign="middle"
      />
    </li>
  );
}
