import { type ReactNode, useLayoutEffect } from 'react';
import { keepWindowHeight } from './keepWindowHeight.ts';
import css from './Stage.module.css';
import { WithTexts } from './text/useText.tsx';

/**
 * The phone's screen, or a phone-shaped frame in a wide browser window. Every length on screen is
 * written `calc(16 * var(--px))`, so a rotation changes them all without a render.
 */
export function Stage({ children }: { children: ReactNode }) {
  useLayoutEffect(keepWindowHeight, []);
  return (
    <>
      <div className="phone">
        <div id="stage" data-stage className={css.screen}>
          <WithTexts>{children}</WithTexts>
        </div>
      </div>
      {!__DEVICE__ && <aside id="device-panel" className="device-panel" />}
    </>
  );
}
