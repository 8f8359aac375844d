import type { ReactNode } from 'react';
import type { Provider } from '../../container/providers.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { epochOf, type Moment } from '../../value/moment.ts';
import { type CountdownForm, countdownText, secondsLeft } from './countdown.ts';
import { StillDigits } from './StillDigits.tsx';
import { useText } from './useText.tsx';

interface CountdownTextProps {
  readonly target: Moment;
  readonly form?: CountdownForm;
  /** A class, or one for the seconds left. */
  readonly className?: string | ((seconds: number) => string | undefined);
  /** Draws the text in another way; `text` is the countdown's own. */
  readonly children?: (text: ReactNode, seconds: number) => ReactNode;
  /** What is shown when the time has come. */
  readonly over?: ReactNode;
  /** Epoch milliseconds. The corrected clock, unless another one is given. */
  readonly now?: Provider<number>;
}

/** The time left until a moment. It renders once a second, or when its text changes. */
export function CountdownText({ target, form, className, children, over, ...clock }: CountdownTextProps) {
  const say = useText();
  const end = epochOf(target);
  const seconds = useServerTime((now) => secondsLeft(end, now), clock.now);
  const isOver = seconds === 0;

  if (isOver && over !== undefined) return over;
  const text = <StillDigits>{countdownText(seconds, say.plain('kit.timeUnits'), form)}</StillDigits>;
  return (
    <span className={typeof className === 'function' ? className(seconds) : className}>
      {children ? children(text, seconds) : text}
    </span>
  );
}
