import { type ReactNode, useId } from 'react';
import { classes } from '../../ui/classes.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { useFault } from '../data/draftFields.ts';
import type { Field } from '../rules/faults.ts';
import css from './StepSection.module.css';

interface StepSectionProps {
  readonly title: ReactNode;
  /** Beside the title. */
  readonly value?: ReactNode;
  readonly field?: Field;
  readonly role?: 'group' | 'radiogroup';
  readonly children: ReactNode;
}

/** A part of a step: its title, its controls and their error. */
export function StepSection({ title, value, field, role = 'group', children }: StepSectionProps) {
  const id = useId();
  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: both roles have a name.
    <div role={role} aria-labelledby={id} className={css.section}>
      <div className={css.head}>
        <h2 id={id} className={text.head}>
          {title}
        </h2>
        {value}
      </div>
      {children}
      {field && <Fault field={field} />}
    </div>
  );
}

/** A hint until the player has used the field, then an error. */
function Fault({ field }: { field: Field }) {
  const say = useText();
  const { fault, isTouched, id } = useFault(field);
  if (!fault) return null;
  return (
    <p
      id={id}
      className={classes(text.small, isTouched ? text.red : text.soft, css.fault)}
      role={isTouched ? 'alert' : undefined}
    >
      {say(...fault)}
    </p>
  );
}
