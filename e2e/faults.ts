import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from './app.ts';

interface Edges {
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  readonly left: number;
}

/** All that is read or tapped, and of which a part lies under the phone's bars or its keyboard, however it is scrolled. */
export const findCovered = (page: Page, covered: Edges): Promise<string[]> =>
  page.locator('#stage').evaluate((stage, { top, right, bottom, left }) => {
    const screen = stage.parentElement!.getBoundingClientRect();
    const isRead = (element: Element) =>
      element.matches('button, a, input') ||
      Array.from(element.childNodes).some(
        (node) => node.nodeType === Node.TEXT_NODE && node.nodeValue?.trim(),
      );
    return Array.from(stage.querySelectorAll<HTMLElement>('*'))
      .filter((element) => isRead(element) && element.checkVisibility({ visibilityProperty: true }))
      .filter((element) => !element.closest('[inert], [aria-hidden=true], [aria-roledescription=carousel]'))
      .filter((element) => {
        element.scrollIntoView({ block: 'center', inline: 'nearest' });
        const box = element.getBoundingClientRect();
        return (
          box.top < screen.top + top - 1 ||
          box.left < screen.left + left - 1 ||
          box.right > screen.right - right + 1 ||
          box.bottom > screen.bottom - bottom + 1
        );
      })
      .map((element) => element.textContent || element.ariaLabel || element.tagName);
  }, covered);

/** Controls that answer to less than a thumb's width or height, and words that somebody else's edge cuts. */
export const findTightSpots = (page: Page, thumb: number): Promise<string[]> =>
  page.locator('#stage').evaluate((stage, thumb) => {
    const control = 'button, a, input, [role=tab], [role=radio]';
    const faults: string[] = [];
    const isOpen = (element: Element) =>
      element.checkVisibility({ visibilityProperty: true }) &&
      !element.closest('[inert], [aria-hidden=true], [aria-roledescription=carousel]');

    /** The facts of a contest lie on its card, which answers around them. */
    const isFact = (element: Element) => element.closest('[class*=_fact]') !== null;
    /** A row that the finger moves to the side. */
    const isRow = (element: Element) =>
      getComputedStyle(element).overflowX === 'auto' &&
      element.scrollWidth > element.clientWidth + 1 &&
      element.scrollHeight <= element.clientHeight + 1;
    const isInRow = (element: Element | null): boolean =>
      element !== null && element !== stage && (isRow(element) || isInRow(element.parentElement));

    for (const element of stage.querySelectorAll<HTMLElement>(control)) {
      const { display, pointerEvents } = getComputedStyle(element);
      // What lies around a deaf field takes the finger for it.
      if (!isOpen(element) || display === 'inline' || pointerEvents === 'none') continue;
      // The first rows of a list stand for all.
      if (isFact(element) || element.closest('li:nth-child(n + 4)')) continue;
      element.scrollIntoView({ block: 'center' });
      const { x, y, width, height } = element.getBoundingClientRect();
      const [left, top] = [x + width / 2, y + height / 2];
      const answers = (right: number, down: number) => {
        const hit = document.elementFromPoint(left + right, top + down);
        const answering = hit?.closest(control) ?? hit?.closest('label')?.control;
        return answering === element || answering?.contains(element);
      };
      const reach = (right: number, down: number) => {
        let length = 0;
        while (length < thumb && answers(right * length, down * length)) length += 1;
        return length;
      };
      const size = [reach(-1, 0) + reach(1, 0), reach(0, -1) + reach(0, 1)];
      if (Math.min(...size) < thumb)
        faults.push(`${element.textContent || element.ariaLabel}: ${size.join(' × ')}`);
    }

    const screen = stage.getBoundingClientRect();
    for (const element of stage.querySelectorAll<HTMLElement>('*')) {
      const text = Array.from(element.childNodes).find(
        (node) => node.nodeType === 3 && node.nodeValue?.trim(),
      );
      if (!text || !isOpen(element) || isInRow(element)) continue;
      const words = document.createRange();
      words.selectNodeContents(text);
      const { left, right } = words.getBoundingClientRect();
      if (left < screen.left - 1 || right > screen.right + 1) faults.push(`cut off: ${text.nodeValue}`);
    }
    return faults;
  }, thumb);

/** Names, codes, official abbreviations, units of times and amounts, an example of an id, and what the player has typed. */
const NAMES =
  /^(Tarvelin|OTP|UPI|KYC|PAN|TDS|ID|GPay|PhonePe|Paytm|Discord|Instagram|YouTube|Twitter|English|Hinglish|Classic|Ranked|Erangel|Livik|Nusa|Lost|Harbour|Bronze|Silver|Gold|Platinum|Diamond|Crown|Ace|Master|Dominator|Conqueror|Whatsapp|Telegram|Mohalla|Cup|Kabir|PLAY|asha|abcd|AM|PM|K|L|V|[dhms])$/i;

/** Words in Latin letters that are seen or said, and texts that are cut off at their side. `names` selects what others have written. */
export async function findEnglish(page: Page, names = ':not(*)'): Promise<string[]> {
  await page.evaluate(() => document.fonts.ready);
  const { words, cut } = await page.evaluate((names) => {
    const seen = [...document.querySelectorAll('#root *')].filter(
      (element) =>
        element.checkVisibility() && !element.closest(`[inert], [aria-hidden="true"], :is(${names})`),
    );
    const own = (element: Element) =>
      [...element.childNodes].map((node) => (node instanceof Text ? node.data : '')).join(' ');
    const labels = ['aria-label', 'placeholder', 'alt'];
    const isCut = (element: Element) =>
      own(element).trim() &&
      ['hidden', 'clip'].includes(getComputedStyle(element).overflowX) &&
      // Others are for screen readers alone.
      element.clientWidth > 1 &&
      element.scrollWidth > element.clientWidth + 1;
    return {
      words: seen.flatMap((element) => [own(element), ...labels.map((name) => element.getAttribute(name))]),
      cut: seen.filter(isCut).map((element) => `cut off: ${element.textContent}`),
    };
  }, names);
  const isCode = (text: string | null) => /^\s*[A-Z\d]{6}\s*$/.test(text ?? '');
  const latin = words.flatMap((text) => (!isCode(text) && text?.match(/[A-Za-z]+/g)) || []);
  return [...latin.filter((word) => !NAMES.test(word)), ...cut];
}

/** What stands in the way of a screen reader or of weak eyes. */
export async function findUntold(page: Page): Promise<string[]> {
  // Otherwise it looks for pages of other sites in this one, which takes three times as long.
  const { violations } = await new AxeBuilder({ page }).setLegacyMode().analyze();
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`));
}

/** The page's style sheets, with the letters that much larger, by their addresses. */
const enlargedSheets = new Map<string, string>();

/** Makes all letters larger and nothing else, as the phone's own setting does in the web view. Gives the way back. */
export async function enlargeText(page: Page, by: number): Promise<() => Promise<void>> {
  const addresses = await page.evaluate(() =>
    [...document.styleSheets].flatMap(({ href, disabled }) => (href && !disabled ? [href] : [])),
  );
  const sheets = await Promise.all(
    addresses.map(async (address) => {
      const known = enlargedSheets.get(address + by);
      const text = known ?? enlarged(await (await page.request.get(address)).text(), by);
      enlargedSheets.set(address + by, text);
      return { address, text };
    }),
  );
  const replace = (areLarge: boolean) =>
    page.evaluate(
      ({ sheets, areLarge }) => {
        for (const sheet of document.styleSheets) {
          if (sheets.some(({ address }) => address === sheet.href)) sheet.disabled = areLarge;
        }
        document.adoptedStyleSheets = (areLarge ? sheets : []).map(({ address, text }) => {
          const sheet = new CSSStyleSheet({ baseURL: address });
          sheet.replaceSync(text);
          return sheet;
        });
      },
      { sheets, areLarge },
    );
  await replace(true);
  return () => replace(false);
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
export const findLostWords = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const stage = document.getElementById('stage')!;
    // Wheels and rolling digits show a part of what they have.
    const covered = '[inert], [data-page][aria-hidden], [data-page] > [aria-hidden], [role=spinbutton]';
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
      if (!words || /^0\s1\s2/.test(words) || !isSeen || element.closest(covered)) continue;
      const range = document.createRange();
      range.selectNodeContents(texts.currentNode);
      const size = Number.parseFloat(getComputedStyle(element).fontSize);
      for (const { left, top, width, height } of range.getClientRects()) {
        const ink = new DOMRect(left, top + height / 2 - size * 0.34, width, size * 0.64);
        let isLost = false;
        let isScrolledAway = false;
        let isInPlace = true;
        for (let around: Element = element; around !== stage; around = around.parentElement!) {
          const { overflow, clipPath, position, textOverflow } = getComputedStyle(around);
          isInPlace &&= position !== 'absolute';
          if (!isOutside(ink, around.getBoundingClientRect())) continue;
          if (/auto|scroll/.test(overflow) || clipPath.startsWith('inset')) isScrolledAway = true;
          // Names are as long as their players like.
          else if (textOverflow === 'ellipsis') isScrolledAway = true;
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
