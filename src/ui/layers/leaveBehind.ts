import { prefersStill } from '../../services/phone/prefersStill.ts';
import { afterPaint } from '../../services/time/afterPaint.ts';
import { stageElement } from '../stageElement.ts';

/**
 * What is closed is gone at once, for the app as for a screen reader. Only its picture stays for the moment
 * that it takes to leave.
 */
export function leaveBehind(element: HTMLElement, leaving: string): void {
  if (prefersStill()) return;
  const page = element.closest('[data-page]');
  // By then the view library has removed it. It is put back as a picture that nobody can touch.
  queueMicrotask(() => {
    // Another page has come over it.
    if (page?.hasAttribute('aria-hidden')) return;
    element.classList.add(leaving);
    element.removeAttribute('role');
    element.setAttribute('aria-hidden', 'true');
    element.inert = true;
    stageElement().append(element);
  });
  afterPaint(async () => {
    // Something on the board may move for ever.
    const leaving: (Element | null)[] = [element, ...element.children];
    const moves = element
      .getAnimations({ subtree: true })
      .filter(({ effect }) => effect instanceof KeyframeEffect && leaving.includes(effect.target));
    await Promise.allSettled(moves.map((move) => move.finished));
    element.remove();
  });
}
