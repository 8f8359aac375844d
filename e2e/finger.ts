import type { Page } from './app.ts';

export interface Place {
  readonly x: number;
  readonly y: number;
}

/** One finger on the screen. */
export async function finger(page: Page) {
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Place[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  return {
    down: (at: Place) => send('touchStart', at),
    move: (at: Place) => send('touchMove', at),
    up: () => send('touchEnd'),
  };
}

/** Moves in `steps`, each of which takes this long, and rests at the end: a list that is let go in motion runs on. */
export async function drag(
  page: Page,
  from: Place,
  to: Place,
  { steps = 3, stepMs = 20, restMs = 0 } = {},
): Promise<void> {
  const hand = await finger(page);
  await hand.down(from);
  for (let step = 1; step <= steps; step++) {
    const share = step / steps;
    await hand.move({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
    await page.waitForTimeout(stepMs);
  }
  await page.waitForTimeout(restMs);
  await hand.up();
}
