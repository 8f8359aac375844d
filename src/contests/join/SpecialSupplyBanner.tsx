/*
 * Draws the banner of a special slot: its tag, then a promise between two copies of a sign. The
 * promise and the sign come as a pair from the promises table, or from a fallback, and the slot's
 * colour reaches the stylesheet through the custom property --slot.
 */
import type { CSSProperties } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { fromRupees } from '../../value/paise.ts';
import { SpecialSupplySlotTag } from '../card/SpecialSupplySlotTag.tsx';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { slotOf } from '../rules/slots.ts';
import css from './notes.module.css';

/**
 * Shared by the highNoon entry and the fallback in promiseOf.
 */
const HighNoon = () => <Picture name="contest/special_supply/high_noon.webp" className={css.sign} />;

const promises = {
  highNoon: ['joinDrawer.maximiseBonus', HighNoon],
  happyHours: [
    'joinDrawer.maximiseBonus',
    () => (
      <span className={css.tilted}>
        <Money amount={fromRupees(20)} was />
      </span>
    ),
  ],
  peakTime: [
    'joinDrawer.guaranteedPrizePool',
    () => <Picture name="contest/guaranteed.svg" className={css.sign} />,
  ],
  midnightMadness: [
    'joinDrawer.highestPrizePool',
    () => <Picture name="svgs/bonus.svg" className={css.sign} />,
  ],
} as const;

/**
 * Object.hasOwn looks at the table alone, so inherited names such as toString do not count. A slot
 * without an entry gets the highest prize pool promise.
 */
const promiseOf = (slot: ContestSlotTypeEnum) =>
  Object.hasOwn(promises, slot)
    ? promises[slot as keyof typeof promises]
    : (['joinDrawer.highestPrizePool', HighNoon] as const);

/** The name of a special time or offer, and what is better then. */
export function SpecialSupplyBanner({ slot }: { slot: ContestSlotTypeEnum }) {
  // Sign needs its capital letter, or JSX would take it for an HTML element.
  const [promise, Sign] = promiseOf(slot);
  return (
    <div className={css.special}>
      <SpecialSupplySlotTag slot={slot} />
      <p
        className={classes(surface.cut, text.small, css.promise)}
        style={{ '--slot': slotOf(slot).color } as CSSProperties}
      >
        <Sign />
        <MarkupText text={[promise]} highlight={text.amber} />
        <Sign />
      </p>
    </div>
  );
}
