/*
 * Carries the splash of `index.html` on inside React: the element that is already on screen moves
 * into this page, while the message and the bar follow the splash notifier.
 */
import { useLayoutEffect, useRef } from 'react';
import { useProvider } from '../../container/react.ts';
import { ProgressRow } from '../../ui/boards/ProgressRow.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { DottedWaitingText } from '../../ui/text/DottedWaitingText.tsx';
import text from '../../ui/text/text.module.css';
import css from './SplashLoadingView.module.css';
import { splashLoadingNotifierProvider } from './splashLoading.ts';

/** The splash in `index.html`, which is painted before any script runs. */
const painted = document.getElementById('splash');

export default function SplashLoadingView() {
  const { message, progress } = useProvider(splashLoadingNotifierProvider);
  const page = useRef<HTMLElement>(null);
  // A layout effect runs before the browser paints, so no frame shows the page without the
  // element.
  useLayoutEffect(() => {
    if (!painted) return;
    // Moving the element instead of rendering it again avoids a flicker.
    painted.className = css.painted!;
    // `painted` outlives this component, so a later mount can move the same element in again.
    page.current?.prepend(painted);
  }, []);
  return (
    <main ref={page} className={css.page}>
      <div className={css.kite}>
        <LogoLoader size={168} periodMs={2000} isWhite />
      </div>
      <div className={css.loading}>
        <DottedWaitingText text={message} className={text.bold} />
        <ProgressRow value={progress} />
      </div>
    </main>
  );
}
