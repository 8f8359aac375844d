import type { Cell } from '../src/games/blitzVeroRodur/chessBoard.ts';
import {
  beginSession,
  capturesOf,
  moveTo,
  type VeroRodurGameSession,
} from '../src/games/blitzVeroRodur/session.ts';
import type { Page, Sandbox } from './app.ts';
import { drag, finger, type Place } from './finger.ts';

/** The middle of a thing of the game in front. */
export async function middleOf(page: Page, name: string): Promise<Place> {
  // Not by its role: to look through all of a page for that costs a slow phone some frames.
  const box = (await page.locator(`[aria-label="${name}"]`).last().boundingBox())!;
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** What has changed is on the screen. */
const SEEN_AFTER_MS = 50;
const BALL_ROLLS_MS = 200;
const SHOT_TAKES_MS = 1500;
const NEXT_BOARD_AFTER_MS = 400;

/** Turns the phone until the ball is in the circle. */
async function playCircleShot(page: Page, sandbox: Sandbox): Promise<void> {
  const [ball, circle, tray] = await Promise.all([
    middleOf(page, 'ball'),
    middleOf(page, 'circle'),
    page.locator('main').last().boundingBox(),
  ]);
  const board = (tray!.height * 300) / 360;
  const data = { right: (circle.x - ball.x) / board / 1.2, down: (circle.y - ball.y) / board / 1.2 };
  await sandbox.control('tellPhone', { event: 'turn', data });
  await page.waitForTimeout(BALL_ROLLS_MS);
}

/** Slides the striker to where it, the coin and the pocket lie in a line, and shoots along it. */
async function playCarrom(page: Page): Promise<void> {
  const [coin, striker, pocket, main] = await Promise.all([
    middleOf(page, 'coin'),
    middleOf(page, 'striker'),
    middleOf(page, 'pocket'),
    page.locator('main').last().boundingBox(),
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
  await page.waitForTimeout(SHOT_TAKES_MS);
}

/** Picks the ace, which the eye has followed since the cards were seen last, or any card when it was lost. */
async function playMonte(page: Page): Promise<void> {
  const place = await page
    .locator('main')
    .last()
    .evaluate((main: HTMLElement & { nextPick?: Promise<Place> }) => {
      if (main.nextPick) return main.nextPick;
      const cards = [...main.querySelectorAll('button')];
      let pick: (place: Place) => void;
      const waitAnew = () => {
        const next = new Promise<Place>((found) => {
          pick = found;
        });
        main.nextPick = next;
        return next;
      };
      let before: readonly number[] = [];
      let seenAt = 0;
      let ace: number | undefined;
      const look = () => {
        requestAnimationFrame(look);
        const boxes = cards.map((card) => card.getBoundingClientRect());
        const middles = boxes.map(({ x, width }) => x + width / 2);
        const areStill = middles.every((x, card) => x === before[card]);
        before = middles;
        const seen = cards.findIndex(({ ariaLabel }) => ariaLabel === 'ace of diamonds');
        if (seen >= 0) {
          if (areStill) seenAt = middles[seen]!;
          if (ace !== undefined) waitAnew();
          ace = undefined;
          return;
        }
        // Face down, it is the one that leaves the ace's place.
        const ways = middles.map((x) => Math.abs(x - seenAt));
        ace ??= ways.indexOf(Math.min(...ways));
        const { y, height } = boxes[ace]!;
        if (areStill) pick({ x: middles[ace]!, y: y + height / 2 });
      };
      const first = waitAnew();
      look();
      return first;
    });
  await page.touchscreen.tap(place.x, place.y);
  await page.waitForTimeout(SEEN_AFTER_MS);
}

/** The captures that clear a board. */
function wayOf(session: VeroRodurGameSession): readonly Cell[] | undefined {
  if (session.state === 'gameEnded') return [];
  for (const cell of session.possibleMoves) {
    const after = moveTo(session, cell);
    const rest = capturesOf(after) > capturesOf(session) ? wayOf(after) : undefined;
    if (rest) return [cell, ...rest];
  }
  return undefined;
}

const LETTERS: Readonly<Record<string, string>> = { knight: 'n', rock: 'o' };

/** Reads the board as a screen reader does, and clears it. */
async function playChess(page: Page): Promise<void> {
  const cells = page.getByRole('button', { name: /^row/ });
  const names = await cells.evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel!));
  if (names.length === 0) return page.waitForTimeout(SEEN_AFTER_MS);
  const size = Math.sqrt(names.length);
  const letters = names.map((name) => {
    const [, what] = name.split(': ');
    const kind = what?.split(' ').at(-1);
    const letter = kind ? (LETTERS[kind] ?? kind[0]!) : '1';
    return what?.startsWith('white') ? letter.toUpperCase() : letter;
  });
  const rows = Array.from({ length: size }, (_, row) => letters.slice(row * size, (row + 1) * size).join(''));
  for (const { row, column } of wayOf(beginSession(`${rows.join('/')} w`)) ?? []) {
    await cells.nth(row * size + column).tap();
    await page.waitForTimeout(SEEN_AFTER_MS);
  }
  await page.waitForTimeout(NEXT_BOARD_AFTER_MS);
}

const DARK = '1B4A44';

/** Keeps below dark columns, and touches the coloured ones that hang lower. Looks in each frame, as the eye does. */
async function playBird(page: Page): Promise<void> {
  const place = await page
    .getByRole('main')
    .last()
    .evaluate(async (main, dark) => {
      const unit = main.clientHeight / 360;
      const isTooLow = () => {
        const birds = [...main.querySelectorAll('[aria-label=bird]')];
        const bird = birds.find((each) => each.checkVisibility({ visibilityProperty: true }));
        if (!bird) return false;
        const { x, y, width, height } = bird.getBoundingClientRect();
        const near = [...main.querySelectorAll<HTMLElement>('[style*=background-image]')].filter((column) => {
          const { left, right } = column.getBoundingClientRect();
          const isThere = right > x + width / 2 - 20 * unit && left < x + width / 2 + 110 * unit;
          return isThere && getComputedStyle(column).opacity === '1';
        });
        const lowest = (isDark: boolean) =>
          Math.max(
            0,
            ...near
              .filter(({ style }) => style.backgroundImage.toUpperCase().includes(dark) === isDark)
              .map((column) => column.getBoundingClientRect().bottom),
          );
        const [obstacle, prize] = [lowest(true), lowest(false)];
        return y + height / 2 > (prize > obstacle + 6 * unit ? prize + 4 * unit : obstacle + 60 * unit);
      };
      for (let looks = 0; !isTooLow(); looks++) {
        if (looks === 60) return undefined;
        await new Promise(requestAnimationFrame);
      }
      const { x, y, width, height } = main.querySelector('[aria-label=Flap]')!.getBoundingClientRect();
      return { x: x + width / 2, y: y + height / 2 };
    }, DARK);
  if (!place) return;
  await page.touchscreen.tap(place.x, place.y);
  // The flap has to show before the next look.
  await page.waitForTimeout(SEEN_AFTER_MS);
}

/** Holds the basket under the next gift, and out of the way of bombs. */
async function playGifts(page: Page): Promise<void> {
  const hand = await finger(page);
  let at = { x: 400, y: 380 };
  await hand.down(at);
  for (let look = 0; look < 40; look++) {
    const way = await page.getByRole('main').evaluate((main) => {
      const all = (name: string) =>
        [...main.querySelectorAll(`[aria-label=${name}]`)].map((thing) => {
          const { x, y, width, height } = thing.getBoundingClientRect();
          return { x: x + width / 2, top: y, y: y + height * 0.7 };
        });
      const [basket] = all('basket');
      if (!basket) return 0;
      const next = (name: string) =>
        all(name)
          .filter(({ y }) => y < basket.top)
          .sort((a, b) => b.y - a.y)[0];
      const [gift, bomb] = [next('gift'), next('bomb')];
      const isBombNear = bomb && basket.top - bomb.y < 90 && (!gift || gift.y < bomb.y + 30);
      if (isBombNear && Math.abs(bomb.x - basket.x) < 60) return basket.x < bomb.x ? -60 : 60;
      return isBombNear || !gift ? 0 : gift.x - basket.x;
    });
    at = { ...at, x: at.x + Math.max(-40, Math.min(40, way / 1.5)) };
    await hand.move(at);
  }
  await hand.up();
}

/** Each tries once to be right, with the game's real controls. */
export const toyPlayers: Readonly<Record<string, (page: Page, sandbox: Sandbox) => Promise<void>>> = {
  circleShot: playCircleShot,
  quickCarrom: playCarrom,
  threeCardMonte: playMonte,
  blitzVeroRodur: playChess,
  birdGame: playBird,
  catchTheGifts: playGifts,
};
