import type { Orientation } from '../../platform/orientation.ts';
import { stageElement } from '../../ui/stageElement.ts';

/** The style variables from which all lengths in a page are computed. */
const LENGTHS = ['--px', '--safe-top', '--safe-right', '--safe-bottom', '--safe-left'] as const;

const framesIn = (stage: HTMLElement) => stage.querySelectorAll<HTMLElement>('[data-page]');

/** By then the phone has turned, or will not turn. */
const TURNED_AFTER_MS = 1000;

const isAcross = ({ offsetWidth, offsetHeight }: HTMLElement) => offsetWidth > offsetHeight;

/**
 * Keeps the layout of covered pages while the phone is turned for the top one, or their lists would lose their scroll
 * position. Returns a function to be called before each turn.
 */
export function createLayoutKeeper() {
  let wantsAcross = false;
  let turns: ResizeObserver | undefined;

  const keep = (stage: HTMLElement, topId: string) => {
    const lengths = getComputedStyle(stage);
    const kept = [
      `width: ${stage.offsetWidth}px; height: ${stage.offsetHeight}px`,
      ...LENGTHS.map((length) => `${length}: ${lengths.getPropertyValue(length)}`),
    ].join('; ');
    for (const frame of framesIn(stage)) {
      if (frame.dataset.page === topId || frame.dataset.kept) continue;
      frame.dataset.kept = wantsAcross ? 'upright' : 'across';
      frame.style.cssText = kept;
    }
  };

  const release = (stage: HTMLElement) => {
    for (const frame of framesIn(stage)) {
      if (frame.dataset.kept !== (wantsAcross ? 'across' : 'upright')) continue;
      delete frame.dataset.kept;
      frame.style.cssText = '';
    }
  };

  return (topId: string, wanted: Orientation): void => {
    wantsAcross = wanted === 'landscape';
    const stage = stageElement();
    if (isAcross(stage) === wantsAcross) release(stage);
    else keep(stage, topId);
    // This cannot be created earlier: at the start there is no stage.
    turns ??= new ResizeObserver(() => isAcross(stageElement()) === wantsAcross && release(stageElement()));
    turns.observe(stage);
    setTimeout(() => release(stageElement()), TURNED_AFTER_MS);
  };
}
