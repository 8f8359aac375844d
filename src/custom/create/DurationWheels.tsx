/*
 * Splits one duration in minutes over two wheels, hours and minutes, and joins the two parts again
 * whenever either wheel turns. It holds no state: the new total goes out through onChange, and the
 * wheels move when it comes back as minutes.
 */
import { NumberWheel } from '../../ui/controls/NumberWheel.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { MINUTE_STEP } from '../rules/start.ts';

interface DurationWheelsProps {
  /** The whole duration. */
  readonly minutes: number;
  readonly onChange: (minutes: number) => void;
  readonly faultId?: string | undefined;
}

/** Up to 11 hours and 55 minutes. */
export function DurationWheels({ minutes, onChange, faultId }: DurationWheelsProps) {
  const say = useText();
  // 135 minutes give 2 hours and a rest of 15. Turning the hours to 3 then reports 3 * 60 + 15 =
  // 195.
  const hours = Math.trunc(minutes / 60);
  const rest = minutes % 60;
  return (
    <>
      <NumberWheel
        label={say.plain('custom.hours')}
        count={12}
        value={hours}
        faultId={faultId}
        onChange={(next) => onChange(next * 60 + rest)}
      />
      <span aria-hidden="true">{say('custom.hrs')}</span>
      <NumberWheel
        label={say.plain('custom.minutes')}
        count={60}
        step={MINUTE_STEP}
        value={rest}
        faultId={faultId}
        onChange={(next) => onChange(hours * 60 + next)}
      />
      <span aria-hidden="true">{say('custom.mins')}</span>
    </>
  );
}
