import { classes } from '../../ui/classes.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import type { Paise } from '../../value/paise.ts';
import css from './moneyStatus.module.css';

// What every sheet shows that tells how money on its way stands.

interface StatusPictureProps {
  readonly name: PictureName;
  readonly isLarge?: boolean;
  readonly className?: string;
}

/** Plays its entrance when it is mounted. Give it another `key` to play it again. */
export const StatusPicture = ({ name, isLarge, className }: StatusPictureProps) => (
  <Picture name={name} className={classes(css.picture, isLarge && css.large, className)} />
);

interface MoneyWayProps {
  readonly amount: Paise;
  readonly to: 'wallet' | 'bank';
  /** Shown in grey: the money has not moved. */
  readonly isStuck: boolean | undefined;
  readonly className?: string;
}

export const MoneyWay = ({ amount, to, isStuck, className }: MoneyWayProps) => (
  <p className={classes(css.way, isStuck && css.grey, className)}>
    <Money amount={amount} size="prize" />
    <Glyph name="arrow" />
    <Picture name={`things/${to}.svg`} className={css.end} />
  </p>
);

/** A character who jumps up behind the sheet. */
export const JumpingFigure = ({ name }: { name: PictureName }) => (
  <Picture key={name} name={name} className={css.figure} />
);
