/*
 * Draws one page of the stack, runs its entry or exit animation, and hands its content two
 * contexts: the page's scope and its sight. `PageStack` decides the place of each page, and
 * `PageFrame` turns that into input blocking, hiding, motion and focus. When the animation
 * finishes, `onSettled` lets the stack settle its scene. Losing the top records the focused
 * element, and regaining it restores the focus after a paint.
 */
import {
  Fragment,
  type ReactNode,
  type SyntheticEvent,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import type { Sight } from '../container/react.ts';
import { prefersReducedMotion } from '../services/phone/prefersReducedMotion.ts';
import { afterPaint } from '../services/time/afterPaint.ts';
import { SightScope } from '../services/time/clock.ts';
import { createListeners } from '../value/listeners.ts';
import { type Page, PageScope } from './navigation.ts';
import type { OpenLayer } from './openLayers.ts';
import css from './PageFrame.module.css';
import { createPage } from './page.ts';
import { returnFocus } from './returnFocus.ts';
import type { Router } from './router.ts';
import { transitionOf } from './scene.ts';
import type { OpenPage } from './stack.ts';
import { usePausedMotion } from './usePausedMotion.ts';

/**
 * `isTop` controls input and focus, `isSeen` the pausing of motion. A page drawn ahead has both
 * false.
 */
interface PageFrameProps {
  readonly router: Router;
  readonly children: ReactNode;
  readonly page: OpenPage;
  readonly isTop: boolean;
  readonly isSeen: boolean;
  readonly isArriving: boolean;
  readonly isLeaving: boolean;
  /** Drawn before it is opened, out of sight. */
  readonly isAhead: boolean;
  readonly layers: readonly OpenLayer[];
  /** Called when its animation has ended. */
  readonly onSettled: () => void;
}

/**
 * Used in the capture phase, so a press is stopped before it reaches anything inside a page that
 * is not on top.
 */
const ignore = (event: SyntheticEvent) => event.stopPropagation();

/**
 * Tells a page's clocks that it is covered or visible again. That waits for the next paint, since home has many of
 * them.
 */
function useSight(page: Page): Sight {
  const [listeners] = useState(createListeners);
  useEffect(() => {
    let cancel = () => {};
    const stop = page.subscribe(() => {
      // Several changes before a paint lead to one notice, as each drops the pending one.
      cancel();
      cancel = afterPaint(listeners.notify);
    });
    return () => {
      cancel();
      stop();
    };
  }, [page, listeners]);
  return useMemo(() => ({ isSeen: page.isSeen, subscribe: listeners.subscribe }), [page, listeners]);
}

/**
 * One page with its layers and its animation. A covered page stays painted and is not rendered again, so that going
 * back is fast.
 */
export function PageFrame({ router, page, children, layers, onSettled, ...place }: PageFrameProps) {
  const { isTop, isSeen, isArriving, isLeaving, isAhead } = place;
  const frame = useRef<HTMLDivElement>(null);
  /** Gets the focus back when the page is on top again. */
  const focused = useRef<HTMLElement>(undefined);
  // Built once per mounted frame. A later `page` prop would not replace it, so the frame has to be
  // keyed by the page's id.
  const [scope] = useState(() => createPage(router, page));
  const sight = useSight(scope);
  const own = layers.filter(({ pageId }) => pageId === page.id);
  const { enter, leave, isClear } = transitionOf(page);
  const ground = isClear ? css.frame : `${css.frame} ${css.ground}`;
  // Leaving wins over arriving; with neither, no animation starts.
  const move = isLeaving ? leave : isArriving ? enter : undefined;

  useLayoutEffect(() => {
    if (!move) return;
    const { frames, easing, duration } = move;
    // With reduced motion the duration is 0, but the animation still finishes, so `onSettled` is
    // called. `forwards` holds a leaving page in its last frame until it is removed.
    const animation = frame.current!.animate(frames, {
      easing,
      duration: prefersReducedMotion() ? 0 : duration,
      fill: isLeaving ? 'forwards' : 'none',
    });
    animation.onfinish = onSettled;
    // An interrupted animation does not call `onSettled`, since cancelling fires no finish event.
    return () => animation.cancel();
  }, [move, isLeaving, onSettled]);

  usePausedMotion(frame, !isSeen);

  useLayoutEffect(() => {
    // Kept in a variable, as the cleanup may run when the ref is already empty.
    const page = frame.current!;
    if (!isTop) return;
    const cancel = afterPaint(() => {
      if (!page.contains(document.activeElement)) returnFocus(focused.current, page);
    });
    // Runs when the page loses the top or is removed. Focus outside the page is noted as
    // undefined, so an older element is not kept.
    return () => {
      cancel();
      const { activeElement } = document;
      focused.current =
        activeElement instanceof HTMLElement && page.contains(activeElement) ? activeElement : undefined;
    };
  }, [isTop]);

  // `|| undefined` drops the attribute instead of writing `false`. A popover alone leaves the
  // content exposed to screen readers; a layer of another kind hides it.
  return (
    <div
      ref={frame}
      className={isAhead ? `${ground} ${css.ahead}` : ground}
      onClickCapture={isTop ? undefined : ignore}
      onPointerDownCapture={isTop ? undefined : ignore}
      tabIndex={-1}
      aria-hidden={!isTop || undefined}
      data-frame
      data-page={page.id}
    >
      <PageScope value={scope}>
        <SightScope value={sight}>
          <div className={css.content} aria-hidden={own.some(({ kind }) => kind !== 'popover') || undefined}>
            {children}
          </div>
          {own.map(({ id, view }) => (
            <Fragment key={id}>{view}</Fragment>
          ))}
        </SightScope>
      </PageScope>
    </div>
  );
}
