import type { ReactNode } from 'react';
import type { Reader } from '../../container/ref.ts';
import type { Layer } from '../../navigation/layers.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { CloseButton } from '../controls/CloseButton.tsx';
import { openLayer } from './openLayer.tsx';
import css from './showPopover.module.css';

export type PopoverContent = (popover: Layer<void>) => ReactNode;

/** A small board that rises in the middle of a dimmed screen. Its cross and a tap beside it close it. */
export const showPopover = (ref: Reader, content: PopoverContent): Promise<void> =>
  openLayer<void>(ref, {
    // Not a popover: the page below must not react to keys either.
    kind: 'popup',
    className: css.veil,
    content: (popover) => (
      <div className={css.card}>
        <div className={classes(surface.board, surface.roomy, css.panel)}>
          {content(popover)}
          <CloseButton className={css.close} onTap={() => popover.close()} />
        </div>
      </div>
    ),
  });
