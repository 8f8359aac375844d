/*
 * Shows the part of the fee that bonus covers, as a line of marked-up text with the bonus picture
 * set into it.
 */
import { classes } from '../ui/classes.ts';
import { Picture } from '../ui/pictures/Picture.tsx';
import { MarkupText } from '../ui/text/MarkupText.tsx';
import text from '../ui/text/text.module.css';
import { bonusUsed, type EntryFee } from './entryFee.ts';
import css from './JoinDrawer.module.css';

/** How much of the fee bonus pays. */
export function BonusUsedLine({ fee }: { fee: EntryFee }) {
  const used = bonusUsed(fee);
  // Without a text from `bonusUsed` the whole paragraph is left out, so no empty line takes up
  // room in the drawer.
  if (!used) return null;
  return (
    <p className={classes(text.bold, css.used)}>
      <MarkupText text={used} items={[<Picture key="bonus" name="things/bonus.svg" />]} itemAlign="middle" />
    </p>
  );
}
