import { afterPaint } from '../../services/afterPaint.ts';
import { prefersStill } from '../../services/prefersStill.ts';
import { stageElement } from '../stageElement.ts';

/**
 * What is closed is gone at once, for the app as for a screen reader. Only its picture stays for the moment
 * that it takes to leave.
 */
export function leaveBehind(element: HTMLElement, leaving: string): void {
  if (prefersStill()) return;
  const picture = element.cloneNode(true) as HTMLElement;
  picture.classList.add(leaving);
  picture.removeAttribute('role');
  picture.setAttribute('aria-hidden', 'true');
  picture.inert = true;
  // Once the element is gone: taking the focus from it makes the browser lay out all that is there.
  queueMicrotask(() => stageElement().append(picture));
  afterPaint(async () => {
    await Promise.allSettled(picture.getAnimations().map((animation) => animation.finished));
    picture.remove();
  });
}
