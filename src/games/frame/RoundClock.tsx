import { memo, useEffect, useRef, useState } from 'react';
import { useProvider } from '../../container/react.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import { classes } from '../../ui/classes.ts';
import { clockSound, clockText, isUrgent, nextLookIn, type RoundTime, timeLeft } from '../rules/roundTime.ts';
import css from './RoundClock.module.css';

interface RoundClockProps {
  readonly time: RoundTime;
  readonly className?: string | undefined;
}

/** The seconds left. It renders when they change, and sounds at the last three and at the end. */
export const RoundClock = memo(({ time, className }: RoundClockProps) => {
  const sounds = useProvider(soundEffectServiceProvider);
  const [leftMs, setLeft] = useState(() => timeLeft(time, performance.now()));
  const before = useRef(leftMs);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const look = (left: number) => {
      const sound = clockSound(before.current, left);
      before.current = left;
      if (sound) sounds.play(sound);
    };
    const step = () => {
      // A timer may come a moment early.
      const left = timeLeft(time, performance.now() + 1);
      look(left);
      setLeft(left);
      if (left > 0 && time.pausedAtMs === undefined) timer = setTimeout(step, nextLookIn(left));
    };
    step();
    return () => {
      clearTimeout(timer);
      // The next page removes the clock just as the sound of the end is due.
      const left = timeLeft(time, performance.now());
      if (left < 20) look(0);
    };
  }, [time, sounds]);

  const text = clockText(leftMs);
  return (
    <time
      className={classes(
        css.clock,
        isUrgent(leftMs, time.lengthMs) && css.urgent,
        text.includes('.') && css.tenths,
        className,
      )}
    >
      {text}
    </time>
  );
});
