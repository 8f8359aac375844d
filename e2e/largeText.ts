import type { Route } from '@playwright/test';
import type { Page } from './app.ts';

/** Makes all letters larger and nothing else, as the phone's own setting does in the web view. */
export async function enlargeText(page: Page, by: number): Promise<void> {
  const enlarge = async (route: Route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: enlarged(await response.text(), by) });
  };
  // A page that is left takes its requests with it.
  await page.route(/\.css$/, (route) => enlarge(route).catch(() => {}));
}

const enlarged = (sheet: string, by: number) =>
  sheet
    .replace(/([{;](?:--t-[\w-]+|font):)([^;}]+)/g, (_, name, value) => name + withLargerSize(value, by))
    .replace(/font-size:([^;}]+)/g, (rule, size) =>
      /(em|%|inherit)$/.test(size) ? rule : `font-size:calc((${size})*${by})`,
    );

/** The size is the first length of a font. */
function withLargerSize(font: string, by: number): string {
  const start = font.indexOf('calc(');
  if (start < 0) return font;
  let end = start + 'calc('.length;
  for (let depth = 1; depth > 0; end++) depth += font[end] === '(' ? 1 : font[end] === ')' ? -1 : 0;
  return `${font.slice(0, start)}calc(${font.slice(start, end)}*${by})${font.slice(end)}`;
}

/** Words that are cut off, leave their key or the screen, or stand over other words. */
export const lostWords = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const stage = document.getElementById('stage')!;
    const covered = '[inert], [data-page][aria-hidden], [data-page] > [aria-hidden]';
    const screen = stage.getBoundingClientRect();
    const lost = new Set<string>();
    const lines: { words: string; element: Element; ink: DOMRect }[] = [];
    const isOutside = (ink: DOMRect, box: DOMRect) =>
      ink.left < box.left - 2 ||
      ink.right > box.right + 2 ||
      ink.top < box.top - 1 ||
      ink.bottom > box.bottom + 1;

    const texts = document.createTreeWalker(stage, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const words = texts.currentNode.textContent!.trim().slice(0, 40);
      const element = texts.currentNode.parentElement!;
      const isSeen = element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
      if (!words || !isSeen || element.closest(covered)) continue;
      const range = document.createRange();
      range.selectNodeContents(texts.currentNode);
      const size = Number.parseFloat(getComputedStyle(element).fontSize);
      for (const { left, top, width, height } of range.getClientRects()) {
        const ink = new DOMRect(left, top + height / 2 - size * 0.34, width, size * 0.64);
        let isLost = false;
        let isScrolledAway = false;
        let isInPlace = true;
        for (let around: Element = element; around !== stage; around = around.parentElement!) {
          const { overflow, clipPath, position } = getComputedStyle(around);
          isInPlace &&= position !== 'absolute';
          if (!isOutside(ink, around.getBoundingClientRect())) continue;
          if (/auto|scroll/.test(overflow) || clipPath.startsWith('inset')) isScrolledAway = true;
          else if (/hidden|clip/.test(overflow) || clipPath !== 'none') isLost = true;
          else if (around.tagName === 'BUTTON' && isInPlace) isLost = true;
        }
        if (isScrolledAway || width <= 2) continue;
        if (isLost || ink.left < screen.left - 1 || ink.right > screen.right + 1) lost.add(words);
        lines.push({ words, element, ink });
      }
    }

    /** Whatever has a ground of its own hides what it covers. */
    const isSolid = (element: Element) =>
      element.tagName === 'IMG' ||
      [null, '::before', '::after'].some((part) => {
        const { content, backgroundColor, backgroundImage } = getComputedStyle(element, part);
        if (part && content === 'none') return false;
        return backgroundImage !== 'none' || !/(, 0(\.\d+)?\)|transparent)$/.test(backgroundColor);
      });
    const isCovered = (element: Element, stack: readonly Element[]) =>
      !stack.includes(element) ||
      stack.slice(0, stack.indexOf(element)).some((over) => !over.contains(element) && isSolid(over));
    for (const [place, one] of lines.entries()) {
      for (const other of lines.slice(0, place)) {
        const left = Math.max(one.ink.left, other.ink.left);
        const right = Math.min(one.ink.right, other.ink.right);
        const top = Math.max(one.ink.top, other.ink.top);
        const bottom = Math.min(one.ink.bottom, other.ink.bottom);
        if (one.element === other.element || right - left < 2 || bottom - top < 2) continue;
        const stack = document.elementsFromPoint((left + right) / 2, (top + bottom) / 2);
        if (!isCovered(one.element, stack) && !isCovered(other.element, stack))
          lost.add(`${one.words} over ${other.words}`);
      }
    }
    return [...lost];
  });
