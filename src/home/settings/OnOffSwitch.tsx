/*
 * Offers on and off as two segments, with on first. The caller owns the value: a tap only reports
 * the other side through onChange, and a tap on the side already chosen does nothing, so nothing
 * is stored or tracked twice.
 */
import { Choice } from '../../ui/controls/Choice.tsx';
import { Segments } from '../../ui/controls/Segments.tsx';
import { useText } from '../../ui/text/useText.tsx';

interface OnOffSwitchProps {
  /** For a screen reader: what is on or off. */
  readonly label: string;
  readonly value: boolean;
  readonly onChange: (value: boolean) => void;
  readonly className?: string | undefined;
}

export function OnOffSwitch({ label, value, onChange, className }: OnOffSwitchProps) {
  const say = useText();
  return (
    <Segments label={label} className={className}>
      {[true, false].map((side) => (
        <Choice key={String(side)} isChosen={side === value} onTap={() => side !== value && onChange(side)}>
          {say(side ? 'on' : 'off')}
        </Choice>
      ))}
    </Segments>
  );
}
