import { type RefObject, useLayoutEffect, useRef } from 'react';
import { usePage } from '../../navigation/navigation.ts';
import { transitions } from '../../navigation/transitions.ts';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import { stageElement } from '../stageElement.ts';

/** `<span {...flightFrom('mega title')}>`: marks where the flight of that name starts. */
export const flightFrom = (name: string) => ({ 'data-flight': name });

/** The same as the pages' own transition, so that title and page move together. */
const { duration, easing } = transitions.page.enter;
const OUT = { duration, easing };
const BACK = { duration: 200, easing: 'cubic-bezier(0.5, 0, 0.9, 0.4)' };

const HIDDEN = { opacity: [0, 0] };

const starting: (() => void)[] = [];

/** All flights of a page begin together in its first frame, so that the browser lays it out once for them all. */
function inNextFrame(start: () => void): void {
  if (starting.push(start) > 1) return;
  requestAnimationFrame(() => {
    for (const start of starting.splice(0)) start();
  });
}

const sourceOf = (name: string) => document.querySelector<HTMLElement>(`[data-flight="${name}"]`);

/**
 * A title or a picture that flies in from the control whose tap has opened its page, and back when that closes. When
 * the page was opened otherwise, or the control is out of sight, it moves with its page.
 */
export function useFlight<E extends HTMLElement>(name: string): RefObject<E | null> {
  const target = useRef<E>(null);
  const page = usePage();
  const hasFlown = useRef(false);
  useLayoutEffect(
    () =>
      page.onEvent((event) => {
        if (event === 'pushed') {
          // A tap gives the control the focus.
          hasFlown.current = sourceOf(name)?.closest(':focus') != null;
          if (hasFlown.current) inNextFrame(() => fly(name, target.current, 'out'));
        }
        if (event === 'popped' && hasFlown.current) fly(name, target.current, 'back');
      }),
    [page, name],
  );
  return target;
}

function fly(name: string, target: HTMLElement | null, way: 'out' | 'back'): void {
  const source = sourceOf(name);
  const page = target?.closest('[data-frame]');
  if (!source || !target || !page || prefersReducedMotion()) return;
  const stage = stageElement();
  const stageBox = stage.getBoundingClientRect();
  const from = source.getBoundingClientRect();
  const to = target.getBoundingClientRect();
  const isSeen = from.width > 0 && from.top >= stageBox.top && from.bottom <= stageBox.bottom;
  if (!isSeen || to.width === 0) return;

  const atSource = `translate(${from.left - to.left}px, ${from.top - to.top}px) scale(${from.width / to.width})`;
  const frames = [{ transform: atSource }, { transform: 'none' }];
  const place = new DOMRect(to.left - stageBox.left, to.top - stageBox.top, to.width, to.height);
  // If the page itself is moving, the element moves inside of it.
  const isCarried = way === 'out' && page.getAnimations().length > 0;
  // After the other flights of the page are measured, to avoid a layout for each.
  queueMicrotask(() => {
    target.style.transformOrigin = '0 0';
    if (isCarried) {
      target.animate(frames, OUT);
      source.animate(HIDDEN, OUT);
      return;
    }
    const flying = copyOver(stage, target, place);
    const time = way === 'out' ? OUT : BACK;
    flying.animate(way === 'out' ? frames : frames.reverse(), { ...time, fill: 'forwards' });
    for (const still of [source, target]) {
      const hidden = still.animate(HIDDEN, time);
      // The copy is removed when the originals are visible again.
      hidden.onfinish = () => flying.remove();
      hidden.oncancel = () => flying.remove();
    }
  });
}

/** Puts a copy of the element over all pages. */
function copyOver(stage: HTMLElement, element: HTMLElement, place: DOMRect): HTMLElement {
  const copy = element.cloneNode(true) as HTMLElement;
  copy.removeAttribute('id');
  copy.ariaHidden = 'true';
  Object.assign(copy.style, {
    position: 'absolute',
    inset: 'auto',
    zIndex: '5',
    margin: '0',
    left: `${place.left}px`,
    top: `${place.top}px`,
    width: `${place.width}px`,
    height: `${place.height}px`,
    pointerEvents: 'none',
  });
  stage.append(copy);
  return copy;
}
