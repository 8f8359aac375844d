/*
 * Draws a checkbox row for accepting terms, whose highlighted words open the terms. The tick
 * itself is held by the parent, which gets each tap through `onToggle` and passes `isTicked` back.
 */
import { classes } from '../ui/classes.ts';
import { Glyph } from '../ui/Glyph.tsx';
import { MarkupText } from '../ui/MarkupText.tsx';
import surface from '../ui/surfaces.module.css';
import text from '../ui/text.module.css';
import { useTap } from '../ui/useTap.ts';
import css from './KycTermsRow.module.css';

interface KycTermsRowProps {
  /** Its highlighted words open the terms. */
  readonly label: string;
  readonly isTicked: boolean;
  readonly onToggle: () => void;
  readonly onOpenTerms: () => void;
}

export function KycTermsRow({ label, isTicked, onToggle, onOpenTerms }: KycTermsRowProps) {
  const tap = useTap({ button: 'termsAndCondition', onTap: onToggle });
  // The real input is visually hidden and the span draws the box. Its empty `onChange` satisfies
  // React, which expects one beside `checked`.
  return (
    <label className={css.row}>
      <input type="checkbox" className={text.unseen} checked={isTicked} onChange={() => {}} {...tap} />
      <span className={classes(surface.cut, css.box)}>{isTicked && <Glyph name="check" />}</span>
      <MarkupText text={label} highlight={text.lavender} onTaps={[onOpenTerms]} />
    </label>
  );
}
