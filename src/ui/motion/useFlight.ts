import { type RefObject, useLayoutEffect, useRef } from 'react';
import { usePage } from '../../navigation/navigation.ts';
import { prefersStill } from '../../services/prefersStill.ts';
import { stageElement } from '../stageElement.ts';

/** `<span {...flightFrom('mega title')}>`: what a page with that flight begins with. */
export const flightFrom = (name: string) => ({ 'data-flight': name });

const OUT = { duration: 260, easing: 'cubic-bezier(0.2, 0.9, 0.3, 1)' };
const BACK = { duration: 200, easing: 'cubic-bezier(0.5, 0, 0.9, 0.4)' };

const starting: (() => void)[] = [];

/** All flights of a page begin together in its first frame, so that the browser lays it out once for them all. */
function inNextFrame(start: () => void): void {
  if (starting.push(start) > 1) return;
  requestAnimationFrame(() => {
    for (const start of starting.splice(0)) start();
  });
}

/**
 * A title or a picture that flies in from the page below when its own page opens, and back when that closes. If
 * nothing of that name is in sight there, it comes and goes with its page.
 */
export function useFlight<E extends HTMLElement>(name: string): RefObject<E | null> {
  const target = useRef<E>(null);
  const page = usePage();
  useLayoutEffect(
    () =>
      page.onEvent((event) => {
        if (event === 'pushed') inNextFrame(() => fly(name, target.current, 'out'));
        if (event === 'popped') fly(name, target.current, 'back');
      }),
    [page, name],
  );
  return target;
}

function fly(name: string, target: HTMLElement | null, way: 'out' | 'back'): void {
  const source = document.querySelector<HTMLElement>(`[data-flight="${name}"]`);
  const page = target?.closest('[data-frame]');
  if (!source || !target || !page || prefersStill()) return;
  const stage = stageElement();
  const sky = stage.getBoundingClientRect();
  const from = source.getBoundingClientRect();
  const to = target.getBoundingClientRect();
  const isSeen = from.width > 0 && from.top >= sky.top && from.bottom <= sky.bottom;
  if (!isSeen || to.width === 0) return;

  // The page itself may be on its way.
  const { left, top } = page.getBoundingClientRect();
  const ghost = target.cloneNode(true) as HTMLElement;
  ghost.removeAttribute('id');
  ghost.ariaHidden = 'true';
  Object.assign(ghost.style, {
    position: 'absolute',
    inset: 'auto',
    zIndex: '5',
    margin: '0',
    left: `${to.left - left}px`,
    top: `${to.top - top}px`,
    width: `${to.width}px`,
    height: `${to.height}px`,
    transformOrigin: '0 0',
    pointerEvents: 'none',
  });
  const size = from.width / to.width;
  const there = `translate(${from.left - sky.left - to.left + left}px, ${from.top - sky.top - to.top + top}px) scale(${size})`;
  const frames = [{ transform: there }, { transform: 'none' }];
  const time = way === 'out' ? OUT : BACK;
  // Once the other flights of the page are measured, or the browser would lay it out anew for each.
  queueMicrotask(() => {
    stage.append(ghost);
    ghost.animate(way === 'out' ? frames : frames.reverse(), { ...time, fill: 'forwards' });
    for (const still of [source, target]) {
      const hidden = still.animate({ opacity: [0, 0] }, time);
      // It stays until what it stands for is seen again.
      hidden.onfinish = () => ghost.remove();
      hidden.oncancel = () => ghost.remove();
    }
  });
}
