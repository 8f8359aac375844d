import { expect, type Page } from '@playwright/test';
import { test } from './gallery.ts';

const SCREENS = [
  { width: 412, height: 915 },
  { width: 360, height: 640 },
  { width: 915, height: 412 },
  { width: 640, height: 360 },
];

/** Lists to look through, what the games draw, and cards whose facts stand closer than thumbs. */
const LEFT_OUT = ['Picture', 'Texts', 'Sounds', 'GameRound', 'ContestCard'];

/** Controls that answer to less than a thumb's width or height, and words that somebody else's edge cuts. */
const findFaults = (page: Page) =>
  page.locator('#stage').evaluate((stage) => {
    const THUMB = 47;
    const control = 'button, a, input, [role=tab], [role=radio]';
    const faults: string[] = [];
    const isOpen = (element: Element) =>
      element.checkVisibility({ visibilityProperty: true }) &&
      !element.closest('[inert], [aria-hidden=true], [aria-roledescription=carousel]');

    for (const element of stage.querySelectorAll<HTMLElement>(control)) {
      const { display, pointerEvents } = getComputedStyle(element);
      // What lies around a deaf field takes the finger for it.
      if (!isOpen(element) || display === 'inline' || pointerEvents === 'none') continue;
      element.scrollIntoView({ block: 'center' });
      const { x, y, width, height } = element.getBoundingClientRect();
      const [left, top] = [x + width / 2, y + height / 2];
      const answers = (right: number, down: number) => {
        const hit = document.elementFromPoint(left + right, top + down)?.closest(control);
        return hit === element || hit?.contains(element);
      };
      const reach = (right: number, down: number) => {
        let length = 0;
        while (length < THUMB && answers(right * length, down * length)) length += 1;
        return length;
      };
      const size = [reach(-1, 0) + reach(1, 0), reach(0, -1) + reach(0, 1)];
      if (Math.min(...size) < THUMB)
        faults.push(`${element.textContent || element.ariaLabel}: ${size.join(' × ')}`);
    }

    const screen = stage.getBoundingClientRect();
    for (const element of stage.querySelectorAll<HTMLElement>('*')) {
      const text = Array.from(element.childNodes).find(
        (node) => node.nodeType === 3 && node.nodeValue?.trim(),
      );
      if (!text || !isOpen(element)) continue;
      const words = document.createRange();
      words.selectNodeContents(text);
      const { left, right } = words.getBoundingClientRect();
      if (left < screen.left - 1 || right > screen.right + 1) faults.push(`cut off: ${text.nodeValue}`);
    }
    return faults;
  });

for (const screen of SCREENS) {
  test(`thumbs and long words find room at ${screen.width} × ${screen.height}`, async ({
    page,
    openPiece,
  }) => {
    await page.setViewportSize(screen);
    await page.goto('/gallery.html');
    const pieces = await page.locator('nav a').allTextContents();
    for (const piece of pieces.filter((name) => !LEFT_OUT.includes(name))) {
      await openPiece(piece, 'hindi&still');
      expect.soft(await findFaults(page), piece).toEqual([]);
    }
  });
}
