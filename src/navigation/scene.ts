import { type OpenPage, type Stack, topOf } from './stack.ts';
import { type Transition, transitions } from './transitions.ts';

/** The stack as it is drawn, including a page that is being animated in or out. */
interface Scene {
  readonly pages: Stack;
  /** The new top page is being animated in, so the page below it is visible. */
  readonly isArriving: boolean;
  /** A closed page that is still drawn: over the others while it leaves, or under the new page that covers it. */
  readonly closing?: { readonly page: OpenPage; readonly isOver: boolean } | undefined;
}

export const transitionOf = ({ row }: OpenPage): Transition => transitions[row?.transition ?? 'page'];

export const settled = (pages: Stack): Scene => ({ pages, isArriving: false });

export function nextScene(scene: Scene, pages: Stack): Scene {
  const before = topOf(scene.pages);
  const top = topOf(pages);
  if (before.id === top.id) return { ...scene, pages };
  if (scene.pages.some(({ id }) => id === top.id)) {
    const leaves = transitionOf(before).leave !== undefined;
    return { pages, isArriving: false, closing: leaves ? { page: before, isOver: true } : undefined };
  }
  if (!transitionOf(top).enter) return settled(pages);
  const wasClosed = !pages.some(({ id }) => id === before.id);
  return { pages, isArriving: true, closing: wasClosed ? { page: before, isOver: false } : undefined };
}

export interface Drawn {
  readonly page: OpenPage;
  readonly isTop: boolean;
  readonly isSeen: boolean;
  readonly isLeaving: boolean;
}

/** Whether a page is on top, or below one that does not hide it. */
export function isInSight(pages: Stack, id: OpenPage['id']): boolean {
  const [below, top] = [pages.at(-2), topOf(pages)];
  return top.id === id || (below?.id === id && transitionOf(top).isClear === true);
}

/** From the bottom up. */
export function drawnPages({ pages, isArriving, closing }: Scene): Drawn[] {
  const top = topOf(pages);
  const isClear = isArriving || transitionOf(top).isClear;
  const open = pages.map((page, index) => ({
    page,
    isTop: page === top,
    isSeen: page === top || (index === pages.length - 2 && isClear === true),
    isLeaving: false,
  }));
  if (!closing) return open;
  const { page, isOver } = closing;
  const last = { page, isTop: false, isSeen: true, isLeaving: isOver };
  return isOver ? [...open, last] : [...open.slice(0, -1), last, ...open.slice(-1)];
}
