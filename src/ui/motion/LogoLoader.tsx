import type { CSSProperties } from 'react';
import { Picture } from '../pictures/Picture.tsx';
import { useText } from '../text/useText.tsx';
import css from './LogoLoader.module.css';

interface LogoLoaderProps {
  /** In `--px`. */
  readonly size?: number;
  /** From one run of the colours to the next. */
  readonly periodMs?: number;
  /** White instead of the logo's colours, for dark scenes. */
  readonly isWhite?: boolean;
}

/** The logo in grey. Its colours run down through it, again and again. */
export function LogoLoader({ size = 38, periodMs = 1500, isWhite }: LogoLoaderProps) {
  const say = useText();
  const logo = isWhite ? 'svgs/white_logomark.svg' : 'svgs/logo.svg';
  return (
    <div
      className={css.loader}
      role="status"
      aria-label={say.plain('kit.loading')}
      style={{ '--size': size, '--period': `${periodMs}ms` } as CSSProperties}
    >
      <Picture name={logo} tint={isWhite ? '#4a5c94' : '#384352'} className={css.logo} />
      <div className={css.above}>
        <div className={css.below}>
          <Picture name={logo} className={css.logo} />
        </div>
      </div>
    </div>
  );
}
