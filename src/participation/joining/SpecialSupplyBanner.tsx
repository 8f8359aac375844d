import type { CSSProperties } from 'react';
import { slotOf } from '../../contests/model/slots.ts';
import type { ContestSlotTypeEnum } from '../../models/contestSlots.ts';
import { classes } from '../../ui/classes.ts';
import { MarkupText } from '../../ui/MarkupText.tsx';
import { Money } from '../../ui/Money.tsx';
import { Picture } from '../../ui/Picture.tsx';
import surface from '../../ui/surfaces.module.css';
import text from '../../ui/text.module.css';
import css from './notes.module.css';

const BONUS = ':Maximise your bonus: for this tournament!';
const HIGHEST = ':Highest prize pool: on all tournaments!';

const HighNoon = () => <Picture name="contest/special_supply/high_noon.webp" className={css.sign} />;

const promises = {
  highNoon: [BONUS, HighNoon],
  happyHours: [
    BONUS,
    () => (
      <span className={css.tilted}>
        <Money amount={20} was />
      </span>
    ),
  ],
  peakTime: [
    ':Guaranteed prize pool: on this tournament!',
    () => <Picture name="contest/guaranteed.svg" className={css.sign} />,
  ],
  midnightMadness: [HIGHEST, () => <Picture name="svgs/bonus.svg" className={css.sign} />],
} as const;

const promiseOf = (slot: ContestSlotTypeEnum) =>
  Object.hasOwn(promises, slot) ? promises[slot as keyof typeof promises] : ([HIGHEST, HighNoon] as const);

/** What is better at this special time, or with this offer. */
export function SpecialSupplyBanner({ slot }: { slot: ContestSlotTypeEnum }) {
  const [promise, Sign] = promiseOf(slot);
  return (
    <p
      className={classes(surface.cut, text.small, css.promise)}
      style={{ '--slot': slotOf(slot).color } as CSSProperties}
    >
      <Sign />
      <MarkupText text={promise} highlight={text.amber} />
      <Sign />
    </p>
  );
}
