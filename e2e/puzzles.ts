import type { Page } from '@playwright/test';

/** What a screen reader finds on the stage of a round. */
interface PuzzleInSight {
  readonly keys: readonly string[];
  readonly picture: string;
  readonly words: string;
}

/** The keys that can be touched. The next puzzle already stands behind this one. */
export const keysInSight = (page: Page) =>
  page.getByRole('main').last().locator('button:not([aria-hidden=true] *)');

export const puzzleInSight = (page: Page): Promise<PuzzleInSight> =>
  keysInSight(page).evaluateAll(async (keys) => {
    // A puzzle takes no touch before somebody can have seen it.
    await new Promise((seen) => requestAnimationFrame(() => setTimeout(seen, 200)));
    const stage = keys[0]!.closest('main')!;
    const pictures = [...stage.querySelectorAll('[aria-hidden=false] [role=img][aria-label]')];
    return {
      keys: keys.map((key) => key.getAttribute('aria-label') ?? key.textContent!),
      picture: pictures.map((picture) => picture.getAttribute('aria-label')).join(),
      words: stage.textContent!,
    };
  });

/** A series of right answers ends after 2.5 seconds without one, so the page itself looks for the score in each frame. */
export const waitForScore = (page: Page, points: number) =>
  page.waitForFunction((label) => document.querySelector(`[aria-label="${label}"]`), `Score: ${points}`, {
    timeout: 20_000,
  });

const isTrue = (equation: string) => {
  const [left, right] = equation.split(' = ').map((side) => {
    const [a, sign, b] = side.split(' ') as [string, string?, string?];
    if (!sign) return +a;
    return { '+': +a + +b!, '-': +a - +b!, x: +a * +b!, '÷': +a / +b! }[sign];
  });
  return left === right;
};

const oddKey = ({ keys }: PuzzleInSight) => keys.find((key) => keys.indexOf(key) === keys.lastIndexOf(key))!;

/** The name of the right key, worked out from what is seen. */
export const rightKey: Readonly<Record<string, (puzzle: PuzzleInSight) => string>> = {
  colorClash: ({ picture }) => picture.split(' in ')[1]!.toUpperCase(),
  whatTheColor: oddKey,
  findTheFraud: oddKey,
  pikPick: ({ picture }) => picture,
  sameOrNot: ({ picture }) => (new Set(picture.split(',')).size === 1 ? 'Same' : 'Different'),
  cubyCounty: ({ picture }) =>
    String(picture.match(/\d+/g)!.reduce((count, height) => count + Number(height), 0)),
  wrongMath: ({ picture }) => (isTrue(picture) ? 'Yes' : 'No'),
  numberFinder: ({ words }) => words.match(/Find Number (\d+)/)![1]!,
};
