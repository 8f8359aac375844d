import type { Page, Sandbox } from './app.ts';

interface Place {
  readonly x: number;
  readonly y: number;
}

/** The middle of a thing of the game in front. */
export async function middleOf(page: Page, name: string): Promise<Place> {
  const box = (await page.getByRole('img', { name, exact: true }).last().boundingBox())!;
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

const wait = (page: Page, ms: number) => page.waitForTimeout(ms);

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

export async function drag(page: Page, from: Place, to: Place): Promise<void> {
  const hand = await finger(page);
  await hand.down(from);
  for (const share of [0.3, 0.6, 1]) {
    await hand.move({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
    await wait(page, 20);
  }
  await hand.up();
}

/** Turns the phone until the ball is in the circle. */
async function playCircleShot(page: Page, sandbox: Sandbox): Promise<void> {
  const [ball, circle, tray] = await Promise.all([
    middleOf(page, 'ball'),
    middleOf(page, 'circle'),
    page.getByRole('main').last().boundingBox(),
  ]);
  const board = (tray!.height * 300) / 360;
  const data = { right: (circle.x - ball.x) / board / 1.2, down: (circle.y - ball.y) / board / 1.2 };
  await sandbox.control('tellPhone', { event: 'turn', data });
  await wait(page, 200);
}

/** Slides the striker to where it, the coin and the pocket lie in a line, and shoots along it. */
async function playCarrom(page: Page): Promise<void> {
  const [coin, striker, pocket, main] = await Promise.all([
    middleOf(page, 'coin'),
    middleOf(page, 'striker'),
    middleOf(page, 'pocket'),
    page.getByRole('main').last().boundingBox(),
  ]);
  const unit = main!.height / 360;
  const steep = (coin.x - pocket.x) / (coin.y - pocket.y);
  const [from, to] = [pocket.x + 20 * unit, pocket.x + 192 * unit];
  const x = Math.min(to, Math.max(from, coin.x + (striker.y - coin.y) * steep));
  if (Math.abs(x - striker.x) > 6 * unit) await drag(page, striker, { x, y: striker.y });
  // The striker's middle goes to where it touches the coin on the side that is away from the pocket.
  const far = Math.hypot(coin.x - pocket.x, coin.y - pocket.y);
  const reach = (37 * unit) / far;
  const aim = { x: coin.x + (coin.x - pocket.x) * reach, y: coin.y + (coin.y - pocket.y) * reach };
  const way = Math.hypot(aim.x - x, aim.y - striker.y);
  const pull = (85 * unit) / way;
  await drag(
    page,
    { x, y: striker.y },
    { x: x - (aim.x - x) * pull, y: striker.y - (aim.y - striker.y) * pull },
  );
  await wait(page, 1500);
}

/** Each tries once to be right, with the game's real controls. */
export const toyPlayers: Readonly<Record<string, (page: Page, sandbox: Sandbox) => Promise<void>>> = {
  circleShot: playCircleShot,
  quickCarrom: playCarrom,
};
