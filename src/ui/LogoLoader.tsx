import type { CSSProperties } from 'react';
import css from './LogoLoader.module.css';
import { Picture } from './Picture.tsx';

interface LogoLoaderProps {
  /** In units of the 1080-wide design. */
  readonly size?: number;
  /** Milliseconds from one flood of colour to the next. */
  readonly period?: number;
}

/** The sign of the house; colour runs down through its grey. */
export const LogoLoader = ({ size = 100, period = 1500 }: LogoLoaderProps) => (
  <div
    className={css.loader}
    role="status"
    aria-label="Loading"
    style={{ '--size': size, '--period': `${period}ms` } as CSSProperties}
  >
    <Picture name="svgs/logo.svg" tint="#384352" className={css.logo!} />
    <div className={css.above}>
      <div className={css.below}>
        <Picture name="svgs/logo.svg" className={css.logo!} />
      </div>
    </div>
  </div>
);
