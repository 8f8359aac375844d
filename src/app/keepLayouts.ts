import type { Orientation } from '../platform/orientation.ts';
import { stageElement } from '../ui/stageElement.ts';

/** What lengths inside a page come from. */
const LENGTHS = ['--px', '--safe-top', '--safe-right', '--safe-bottom', '--safe-left'] as const;

const framesIn = (stage: HTMLElement) => stage.querySelectorAll<HTMLElement>('[data-page]');

const heldAs = ({ offsetWidth, offsetHeight }: HTMLElement): Orientation =>
  offsetWidth > offsetHeight ? 'landscape' : 'portrait';

/**
 * While the phone is turned for one page, those below keep their size and lengths: laid out for the other way, their
 * lists would lose their place. Returns what to call before each turn.
 */
export function createLayoutKeeper() {
  let wanted: Orientation = 'portrait';
  let sizes: ResizeObserver | undefined;

  const release = () => {
    const stage = stageElement();
    if (heldAs(stage) !== wanted) return;
    for (const frame of framesIn(stage)) {
      if (frame.dataset.kept !== wanted) continue;
      delete frame.dataset.kept;
      frame.removeAttribute('style');
    }
  };

  return (topId: string, next: Orientation): void => {
    wanted = next;
    const stage = stageElement();
    const held = heldAs(stage);
    const lengths = getComputedStyle(stage);
    for (const frame of framesIn(stage)) {
      if (held === wanted || frame.dataset.page === topId || frame.dataset.kept) continue;
      frame.dataset.kept = held;
      frame.style.width = `${stage.offsetWidth}px`;
      frame.style.height = `${stage.offsetHeight}px`;
      for (const length of LENGTHS) frame.style.setProperty(length, lengths.getPropertyValue(length));
    }
    sizes ??= new ResizeObserver(release);
    sizes.observe(stage);
    release();
  };
}
