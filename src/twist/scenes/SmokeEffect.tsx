import type { CSSProperties } from 'react';
import { Picture } from '../../ui/pictures/Picture.tsx';
import css from './SmokeEffect.module.css';
import { type Puff, puffs } from './smoke.ts';

interface SmokeEffectProps {
  /** Of the scene that moves it. */
  readonly part: (name: Puff) => object;
}

/** Drawn smoke that swallows what it lies over, and drifts off. */
export const SmokeEffect = ({ part }: SmokeEffectProps) => (
  <div className={css.smoke} aria-hidden="true">
    {puffs.map(({ x, y, size, drawing }, place) => (
      <span
        // biome-ignore lint/suspicious/noArrayIndexKey: a puff is its place.
        key={place}
        {...part(`puff${place}`)}
        className={css.puff}
        style={{ '--x': x, '--y': y, '--size': size } as CSSProperties}
      >
        <Picture name={`show/puff_${drawing}.svg`} className={css.drawing} />
      </span>
    ))}
  </div>
);
