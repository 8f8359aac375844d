/*
 * Shows a boolean as two segments, on and off, that act as a radio group. The value belongs to the
 * caller: a tap only calls onChange, and the look changes when the new value comes back.
 */
import { useText } from '../services/localization.ts';
import { classes } from '../ui/classes.ts';
import { markWords } from '../ui/markWords.tsx';
import segments from '../ui/segments.module.css';
import surface from '../ui/surfaces.module.css';
import { useTap } from '../ui/useTap.ts';

interface OnOffSwitchProps {
  /** For a screen reader: what is on or off. */
  readonly label: string;
  readonly value: boolean;
  readonly onChange: (value: boolean) => void;
  readonly className?: string | undefined;
}

export const OnOffSwitch = ({ label, value, onChange, className }: OnOffSwitchProps) => (
  <div role="radiogroup" aria-label={label} className={classes(surface.well, segments.segments, className)}>
    <Side value={true} isChosen={value} onChange={onChange} />
    <Side value={false} isChosen={!value} onChange={onChange} />
  </div>
);

/**
 * Here value is what this side stands for, not the current setting; isChosen tells whether the two
 * agree.
 */
interface SideProps extends Pick<OnOffSwitchProps, 'value' | 'onChange'> {
  readonly isChosen: boolean;
}

function Side({ value, isChosen, onChange }: SideProps) {
  const say = useText();
  // A tap on the chosen side does nothing, so onChange is called only with a value that differs
  // from the current one.
  const tap = useTap({ onTap: () => !isChosen && onChange(value) });
  return (
    // biome-ignore lint/a11y/useSemanticElements: it looks and sounds like every other control.
    <button type="button" role="radio" aria-checked={isChosen} className={segments.segment} {...tap}>
      {markWords(say(value ? 'on' : 'off'))}
    </button>
  );
}
