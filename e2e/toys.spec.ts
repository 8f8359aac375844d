import { expect, type Request } from '@playwright/test';
import { KABIR } from '../sandbox/accounts/players.ts';
import type { Page, Sandbox } from './app.ts';
import { drag } from './finger.ts';
import { round, test } from './playTogether.ts';
import { middleOf, toyPlayers } from './toyPlayers.ts';

test.use({ viewport: { width: 915, height: 412 }, hasTouch: true });

/** The window's icon is of type "other". */
const isFile = (request: Request) =>
  !/\/(query|sandbox)/.test(request.url()) && request.resourceType() !== 'other';

/** The app begins the last of what it does by itself 2.5 seconds after its start. */
const NOTHING_LEFT_AFTER_MS = 3000;

/** All that the app fetches by itself. */
async function filesOfPage(page: Page): Promise<ReadonlySet<string>> {
  const files = new Set<string>();
  page.on('request', (request) => files.add(request.url()));
  let before: number;
  do {
    before = files.size;
    await page.evaluate(
      (ms) => new Promise((done) => setTimeout(() => requestIdleCallback(done), ms)),
      NOTHING_LEFT_AFTER_MS,
    );
  } while (files.size > before);
  return new Set(files);
}

/** Within the time of a practice, on a busy machine too. */
const ENOUGH_POINTS = 12;

for (const [game, play] of Object.entries(toyPlayers))
  test(`${game} is played with the hand`, async ({ page, sandbox, openAs }) => {
    await openAs(KABIR, `/home/gameHome/tryGamePage?miniGameId=${game}&difficulty=2`);
    const files = await filesOfPage(page);
    await page.reload();
    const score = page.getByLabel(/^Score: /);
    await expect(page.getByText('Lvl 2')).toBeVisible();
    const asked: string[] = [];
    page.on('request', (request) => {
      if (isFile(request) && !files.has(request.url())) asked.push(request.url());
    });
    const points = async () => Number((await score.getAttribute('aria-label'))!.split(' ')[1]);
    while ((await points()) < ENOUGH_POINTS) await play(page, sandbox);
    expect(asked).toEqual([]);
  });

const pointsOf = async (page: Page) =>
  Number((await page.getByLabel(/^Score: /).getAttribute('aria-label'))!.split(' ')[1]);

/** Where the coin lies, from the pocket, in a 360th of the phone's height. */
async function coinOf(page: Page): Promise<readonly number[]> {
  const [coin, pocket] = [await middleOf(page, 'coin'), await middleOf(page, 'pocket')];
  const unit = page.viewportSize()!.height / 360;
  return [Math.round((coin.x - pocket.x) / unit), Math.round((coin.y - pocket.y) / unit)];
}

/** Until the striker lies at its place again. */
const SINKING_TAKES_MS = 2500;

/** Slides the striker to where the coin is not in its way, and shoots it into the pocket. */
async function sinkStriker(page: Page) {
  const unit = page.viewportSize()!.height / 360;
  const [striker, pocket, coin] = await Promise.all(
    ['striker', 'pocket', 'coin'].map((name) => middleOf(page, name)),
  );
  const x = pocket!.x + (coin!.x - pocket!.x > 50 * unit ? 20 : 192) * unit;
  await drag(page, striker!, { x, y: striker!.y });
  const pull = (80 * unit) / Math.hypot(pocket!.x - x, pocket!.y - striker!.y);
  const from = { x, y: striker!.y };
  await drag(page, from, {
    x: x - (pocket!.x - x) * pull,
    y: from.y - (pocket!.y - from.y) * pull,
  });
  await page.waitForTimeout(SINKING_TAKES_MS);
}

/** Shoots until so many coins have been dealt and, if wanted, the striker was sunk. Gives where each coin lay. */
async function shoot(page: Page, sandbox: Sandbox, coins: number, sinksStriker = false) {
  const places = [await coinOf(page)];
  let isSunk = !sinksStriker;
  while (places.length < coins || !isSunk) {
    const before = await pointsOf(page);
    await (isSunk ? toyPlayers.quickCarrom!(page, sandbox) : sinkStriker(page));
    const after = await pointsOf(page);
    if (after > before) places.push(await coinOf(page));
    isSunk ||= after < before;
  }
  return places;
}

test('two players are dealt the same coins, whatever they do', async ({ page, sandbox, playTogether }) => {
  const { other } = await playTogether({ gameIds: ['quickCarrom'], rounds: [round(4, 45, 3)] });
  await Promise.all([page, other].map((phone) => phone.getByLabel('striker').waitFor()));
  const openAnew = async () => {
    await other.reload();
    await other.getByLabel('striker').waitFor();
    return shoot(other, sandbox, 2);
  };
  const [places, laterPlaces] = await Promise.all([shoot(page, sandbox, 3, true), openAnew()]);
  expect(places.slice(1, 3)).toEqual(laterPlaces.slice(0, 2));
});

/** The phone remembers that a board was cleared. */
const NOTED_AFTER_MS = 1000;

test('two players get the same third board, though one has opened the page anew', async ({
  page,
  sandbox,
  playTogether,
}) => {
  const { other } = await playTogether({ gameIds: ['blitzVeroRodur'], rounds: [round(4, 45, 3)] });
  const cells = (phone: Page) => phone.getByRole('button', { name: /^row/ });
  const boardOf = (phone: Page) => cells(phone).evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel));
  const clear = (phone: Page) => toyPlayers.blitzVeroRodur!(phone, sandbox);
  await Promise.all([page, other].map((phone) => cells(phone).first().waitFor()));
  const clearTwo = async () => {
    await clear(page);
    await clear(page);
  };
  const openAnew = async () => {
    await clear(other);
    await other.waitForTimeout(NOTED_AFTER_MS);
    await other.reload();
    await cells(other).first().waitFor();
  };
  await Promise.all([clearTwo(), openAnew()]);
  expect(await boardOf(other)).toEqual(await boardOf(page));
});
