import { type ReactNode, useLayoutEffect } from 'react';
import { keepWindowHeight } from './keepWindowHeight.ts';
import css from './Stage.module.css';

/**
 * The phone's screen, or a phone-shaped frame in a wide browser window. Every length on screen is
 * written `calc(16 * var(--px))`, so a rotation changes them all without a render. It is also used when the app
 * could not start, so it reads no provider.
 */
export function Stage({ children }: { children: ReactNode }) {
  useLayoutEffect(keepWindowHeight, []);
  return (
    <>
      <div className="phone">
        <div id="stage" data-stage className={css.screen}>
          {children}
        </div>
      </div>
      {!__DEVICE__ && <aside id="device-panel" className="device-panel" />}
    </>
  );
}
