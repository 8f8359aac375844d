import type { ReactNode } from 'react';
import type { Reader } from '../../container/ref.ts';
import { openLayer } from '../layers/openLayer.tsx';
import { ConfettiBurst } from './ConfettiBurst.tsx';
import css from './showConfettiOverlay.module.css';

/** Celebrates an offer or a prize, and closes when the confetti has come down. */
export const showConfettiOverlay = (
  ref: Reader,
  content?: ReactNode,
  options: { readonly label?: string } = {},
): Promise<void> =>
  openLayer<void>(ref, {
    kind: 'popup',
    ...options,
    className: css.place,
    content: (overlay) => (
      <>
        {content}
        <div className={css.confetti}>
          <ConfettiBurst onFinished={() => overlay.close()} />
        </div>
      </>
    ),
  });
