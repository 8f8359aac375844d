/*
 * Shows a line about the bonus part of an entry fee, or nothing if bonusUsed finds none to tell
 * of.
 */
import type { EntryFeeBreakUp } from '../../models/contestConfig.ts';
import { useText } from '../../services/localization.ts';
import { classes } from '../../ui/classes.ts';
import { MarkupText } from '../../ui/MarkupText.tsx';
import { Picture } from '../../ui/Picture.tsx';
import text from '../../ui/text.module.css';
import { bonusUsed } from './entryFee.ts';
import css from './JoinDrawer.module.css';

/** How much of the fee bonus pays. */
export function BonusUsedLine({ breakUp }: { breakUp: EntryFeeBreakUp }) {
  const say = useText();
  // Holds the arguments for `say`, so it is spread there; the picture is handed to MarkupText
  // separately.
  const used = bonusUsed(breakUp);
  if (!used) return null;
  return (
    <p className={classes(text.bold, css.used)}>
      <MarkupText
        text={say(...used)}
        items={[<Picture key="bonus" name="things/bonus.svg" />]}
        itemAlign="middle"
      />
    </p>
  );
}
