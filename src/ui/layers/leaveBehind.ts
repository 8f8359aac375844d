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
    // Something on the board may move for ever.
    const leaving: (Element | null)[] = [picture, ...picture.children];
    const moves = picture
      .getAnimations({ subtree: true })
      .filter(({ effect }) => effect instanceof KeyframeEffect && leaving.includes(effect.target));
    await Promise.allSettled(moves.map((move) => move.finished));
    picture.remove();
  });
}
