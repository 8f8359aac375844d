import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { rememberOpener, returnFocus } from '../../navigation/returnFocus.ts';
import { afterPaint } from '../../services/time/afterPaint.ts';
import { classes } from '../classes.ts';
import { isStrayTap } from '../controls/isStrayTap.ts';
import { useFieldInView } from '../lists/useFieldInView.ts';
import css from './LayerFrame.module.css';
import { playExitAnimation } from './playExitAnimation.ts';

interface LayerFrameProps {
  readonly children: ReactNode;
  readonly className?: string | undefined;
  /** The dialog's name. Without it its first heading names it. */
  readonly label?: string | undefined;
  readonly returnFocusTo?: HTMLElement | undefined;
  readonly onTapBeside?: (() => void) | undefined;
}

/** The veil over the page, and the dialog on it. The focus comes in and goes back where it was. */
export function LayerFrame({ children, className, label, returnFocusTo, onTapBeside }: LayerFrameProps) {
  const veil = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    const layer = veil.current!;
    // A dialog under this one is covered, as the page is.
    const under = [...layer.parentElement!.children].filter(
      (other) => other !== layer && other.matches('[aria-modal]:not([aria-hidden])'),
    );
    for (const dialog of under) dialog.ariaHidden = 'true';
    return () => {
      for (const dialog of under) dialog.ariaHidden = null;
      playExitAnimation(layer, css.leaving!);
    };
  }, []);

  useFieldInView(veil);

  useEffect(() => {
    const layer = veil.current!;
    const heading = layer.querySelector('h1, h2, h3')?.textContent;
    if (!label && heading) layer.setAttribute('aria-label', heading);
    const page = layer.closest<HTMLElement>('[data-page]');
    if (returnFocusTo) rememberOpener(layer, returnFocusTo);
    const cancel = afterPaint(() => {
      // A field that asks for the focus has it already.
      if (!layer.contains(document.activeElement)) layer.focus({ preventScroll: true });
    });
    return () => {
      cancel();
      afterPaint(() => {
        const isCovered = page?.hasAttribute('aria-hidden');
        if (!isCovered) returnFocus(returnFocusTo, page);
      });
    };
  }, [label, returnFocusTo]);

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the Back key and Escape close it as well.
    <div
      ref={veil}
      className={classes(css.veil, className)}
      role="dialog"
      aria-modal="true"
      aria-label={label}
      tabIndex={-1}
      data-frame
      // Taps that hit nothing are noted as well, since the next of many quick ones is no more meant for this layer.
      onClick={(event) => !isStrayTap(event) && event.target === event.currentTarget && onTapBeside?.()}
    >
      {children}
      <i className={css.shield} />
    </div>
  );
}
