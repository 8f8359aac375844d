import { options } from 'preact';

/** A page that nobody can see paints no frame. */
const WAIT_AT_MOST_MS = 500;

/**
 * Effects begin once the frame is painted, however long it takes. The view library gives it 35 ms, which is too little
 * for a slow phone: requests and listeners would come before the page that the player waits for.
 */
export function runEffectsAfterPaint(): void {
  options.requestAnimationFrame = (runEffects) => {
    const go = () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
      setTimeout(runEffects);
    };
    const frame = requestAnimationFrame(go);
    const timer = setTimeout(go, WAIT_AT_MOST_MS);
  };
}
