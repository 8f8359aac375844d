/*
 * Draws a checkbox with its own box and a label whose highlighted words are a second tap target.
 * It keeps no state: the tick comes in as a prop and each tap is reported to the caller.
 */
import type { Sentence } from '../../services/language/localization.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { useTap } from '../../ui/controls/useTap.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import css from './KycTermsRow.module.css';

interface KycTermsRowProps {
  /** Its highlighted words open the terms. */
  readonly label: Sentence;
  readonly isTicked: boolean;
  readonly onToggle: () => void;
  readonly onOpenTerms: () => void;
}

export function KycTermsRow({ label, isTicked, onToggle, onOpenTerms }: KycTermsRowProps) {
  const tap = useTap({ button: 'termsAndCondition', onTap: onToggle });
  // React expects an `onChange` beside `checked`, hence the empty one. The toggling comes through
  // `tap`, which is spread last so that its props win.
  return (
    <label className={css.row}>
      <input type="checkbox" className={text.unseen} checked={isTicked} onChange={() => {}} {...tap} />
      <span className={classes(surface.cut, css.box)}>{isTicked && <Glyph name="check" />}</span>
      <MarkupText text={label} highlight={text.lavender} onTaps={[onOpenTerms]} />
    </label>
  );
}
