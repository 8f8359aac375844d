import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import { afterPaint } from '../../services/time/afterPaint.ts';
import { stageElement } from '../stageElement.ts';

/**
 * Animates a closed layer out. For the app and for screen readers it is gone already; its element is kept until the
 * animation ends.
 */
export function playExitAnimation(element: HTMLElement, leaving: string): void {
  if (prefersReducedMotion()) return;
  const page = element.closest('[data-page]');
  // By then the view library has removed the element. It is put back, inert.
  queueMicrotask(() => {
    // Its page is covered by another one.
    if (page?.hasAttribute('aria-hidden')) return;
    element.classList.add(leaving);
    element.removeAttribute('role');
    element.setAttribute('aria-hidden', 'true');
    element.inert = true;
    stageElement().append(element);
  });
  afterPaint(async () => {
    // Endless animations inside the layer are not waited for.
    const leaving: (Element | null)[] = [element, ...element.children];
    const moves = element
      .getAnimations({ subtree: true })
      .filter(({ effect }) => effect instanceof KeyframeEffect && leaving.includes(effect.target));
    await Promise.allSettled(moves.map((move) => move.finished));
    element.remove();
  });
}
