import type { CSSProperties, ReactNode } from 'react';
import type { Reader } from '../../container/ref.ts';
import type { Layer } from '../../navigation/layers.ts';
import type { WantedOrientation } from '../../navigation/pages.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { ErrorGuard } from '../lists/ErrorGuard.tsx';
import { LayerFrame } from './LayerFrame.tsx';
import { openLayer } from './openLayer.tsx';
import css from './popups.module.css';

interface PopupOptions {
  /** That of the page below it unless said otherwise. */
  readonly orientation?: WantedOrientation | undefined;
  /** In `--px`, with the phone upright. Held across, it is at least wide enough for two short lines side by side. */
  readonly width?: number;
  /** Width over height. More content makes it higher, up to the whole screen. */
  readonly ratio?: number;
  /** Draws the board under the content. */
  readonly framed?: boolean;
  /** Back, Escape and a tap beside it close it. */
  readonly dismissible?: boolean;
  readonly align?: 'center' | 'top' | 'bottom' | 'left' | 'right';
  /** Stands on the popup's upper edge. */
  readonly figure?: ReactNode;
  /** For a screen reader, when no heading says what this is. */
  readonly label?: string;
}

const Popup = ({
  width = 372,
  ratio = 976 / 1125,
  framed = true,
  figure,
  children,
}: Pick<PopupOptions, 'width' | 'ratio' | 'framed' | 'figure'> & { readonly children: ReactNode }) => (
  <div
    className={classes(css.popup, framed && surface.board)}
    style={{ '--width': width, '--ratio': ratio } as CSSProperties}
  >
    {figure && <div className={css.figure}>{figure}</div>}
    <div className={css.content}>
      <ErrorGuard>{children}</ErrorGuard>
    </div>
  </div>
);

/** A popup that covers the whole app, and not only a page. */
export const PopupCover = ({ children }: { readonly children: ReactNode }) => (
  <LayerFrame className={css.place}>
    <Popup>{children}</Popup>
  </LayerFrame>
);

/** `const answer = await showPopup<string>(ref, (popup) => <Question onAnswer={popup.close} />)` */
export function showPopup<Result = void>(
  ref: Reader,
  content: (popup: Layer<Result>) => ReactNode,
  { width, ratio, framed, align = 'center', figure, ...options }: PopupOptions = {},
): Promise<Result | undefined> {
  return openLayer<Result>(ref, {
    kind: 'popup',
    ...options,
    className: classes(css.place, css[align]),
    content: (popup) => (
      <Popup width={width} ratio={ratio} framed={framed} figure={figure}>
        {content(popup)}
      </Popup>
    ),
  });
}
