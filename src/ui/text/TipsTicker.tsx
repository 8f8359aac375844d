/*
 * Lets a vertical carousel run through tips, each beside a bulb, and moves on every five seconds
 * unless told otherwise.
 */
import { useState } from 'react';
import { shuffled } from '../../value/shuffled.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { Carousel } from '../lists/Carousel.tsx';
import { Picture } from '../pictures/Picture.tsx';
import css from './TipsTicker.module.css';
import { useText } from './useText.tsx';

interface TipsTickerProps {
  /**
   * Each text is also its key, so no tip may occur twice.
   */
  readonly tips: readonly string[];
  readonly intervalMs?: number;
}

/** Shows one tip at a time, in an order that is shuffled once. */
export function TipsTicker({ tips, intervalMs = 5000 }: TipsTickerProps) {
  const say = useText();
  // Kept in state, since shuffling at each render would change the order while the tips run. Tips
  // passed later are not taken up.
  const [shown] = useState(() => shuffled(tips));
  return (
    <Carousel
      label={say.plain('kit.tips')}
      direction="vertical"
      advanceEveryMs={intervalMs}
      className={classes(surface.cut, css.ticker)}
      items={shown.map((tip) => (
        <p key={tip} className={css.tip}>
          <Picture name="things/bulb.svg" className={css.bulb} />
          {say('kit.tip', tip)}
        </p>
      ))}
    />
  );
}
