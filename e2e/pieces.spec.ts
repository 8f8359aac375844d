/*
 * Tries single pieces of the interface on the gallery page, where openPiece shows one by its name
 * and, if given, its state. What depends on time is tested in two ways: the carousel and the tips
 * run on the page's fake clock, the hint and the bubbles in real time. Several pieces print what
 * happened to them, such as a page number or a count of uses, and the tests read that text.
 */
import { expect, type Page } from '@playwright/test';
import { test } from './gallery.ts';
import { expectToStayAway } from './player.ts';

/**
 * Presses in the middle of the region and moves sideways in two halves, so 200 goes by way of 100.
 * The button stays down, and the caller has to release it: that lets a test hold the finger still
 * for as long as it likes.
 */
const drag = async (page: Page, name: string, by: number) => {
  const box = (await page.getByRole('region', { name }).first().boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + by / 2, y, { steps: 4 });
  await page.mouse.move(x + by, y, { steps: 4 });
};

test('an endless carousel goes round, and rests under a finger and under what covers it', async ({
  page,
  openPiece,
}) => {
  // Only these steps move the time, however slow the machine is.
  await page.clock.install({ time: 0 });
  await page.clock.pauseAt(1000);
  await openPiece('Carousel&state=Endless');
  const shown = page.locator('output');
  await expect(shown).toHaveText('1');
  await page.clock.runFor(500);
  // The first drag goes from page 1 back to 0, the second from 0 round to 2, the last of three.
  for (const text of ['0 manual', '2 manual']) {
    await drag(page, 'Pages', 200);
    // More than twice the time after which a free carousel turns, yet the page that shows
    // afterwards is the one dragged to, marked `manual`.
    await page.clock.runFor(9000);
    await page.mouse.up();
    await expect(shown).toHaveText(text);
    await page.clock.runFor(1500);
  }
  // With the 1500 ms at the end of the loop, 5500 ms have passed since the release: one timed
  // turn, from 2 round to 0.
  await page.clock.runFor(4000);
  await expect(shown).toHaveText('0 timed');
  const cover = (isCovered: boolean) =>
    page.evaluate((inert) => Object.assign(document.querySelector('#stage > div')!, { inert }), isCovered);
  // `inert` is what a page gets when something modal lies over it. The turns stop meanwhile, and
  // start again once it is taken away.
  await cover(true);
  await page.clock.runFor(9000);
  await expect(shown).toHaveText('0 timed');
  await cover(false);
  await page.clock.runFor(4000);
  await expect(shown).toHaveText('1 timed');

  await page.getByRole('button', { name: 'One more page' }).click();
  await page.clock.runFor(100);
  await drag(page, 'Pages', -200);
  await page.mouse.up();
  await expect(shown).toHaveText('2 manual');
  // The next turn leads to 3, the page just added. Had the carousel kept its old length, it would
  // have gone round to 0.
  await page.clock.runFor(4500);
  await expect(shown).toHaveText('3 timed');
});

test('one tip rests, two take turns', async ({ page, openPiece }) => {
  await page.clock.install();
  for (const [state, turns] of [
    ['One tip', false],
    ['Two tips', true],
  ] as const) {
    await openPiece(`TipsTicker&state=${state}`);
    const inView = () =>
      page.locator('section p').evaluateAll((tips) => {
        // The tip in view is the one whose top is within 5 pixels of the ticker's. Between two
        // tips none is, and the index is -1.
        const ticker = tips[0]!.closest('[aria-label=Tips]')!.getBoundingClientRect();
        return tips.findIndex((tip) => Math.abs(tip.getBoundingClientRect().y - ticker.y) < 5);
      });
    // Six seconds pass between two looks: two tips give 0, 1, 0, and a single one gives 0 each
    // time.
    for (const shown of [0, turns ? 1 : 0, 0]) {
      expect(await inView()).toBe(shown);
      await page.clock.runFor(5000);
      await page.clock.runFor(1000);
    }
  }
});

test('a hint waits until its target is seen, is deaf at first, and is not used up unseen', async ({
  page,
  openPiece,
}) => {
  await openPiece('Bubbles&state=Coach mark');
  const hint = page.getByText('Lucky Game?');
  const { y, height } = (await page.getByText('The lucky game').boundingBox())!;
  // Sets the list's height so that it ends partway down the target: with a top at 400 and a height
  // of 100, a share of 0.5 makes 450px and 0.75 makes 475px. The target is measured once, before
  // the first change, and the numbers serve after the reload too.
  const showShare = (share: number) =>
    page.locator('[data-switches]').evaluate(
      (list: HTMLElement, low) => {
        Object.assign(list.style, { height: `${low}px`, padding: '20px 16px 0' });
      },
      y + height * share,
    );

  await showShare(0.5);
  await page.getByRole('button', { name: 'Show the hint' }).click();
  // Half of the target is not enough. A hint that is in the page but hidden does not count as
  // shown.
  await expectToStayAway(hint.filter({ visible: true }), 500);
  await page.getByRole('button', { name: 'Remove' }).click();
  await expect(page.getByText('Used 0 times')).toBeVisible();

  await page.reload();
  await page.getByRole('button', { name: 'Show the hint' }).click();
  await showShare(0.75);
  await expect(hint).toBeVisible();
  // This tap comes right after the hint appears and must not close it. The later ones are repeated
  // until one does, and still count as a single use.
  await page.mouse.click(200, 5);
  await expect(hint).toBeVisible();
  await expect(async () => {
    await page.mouse.click(200, 5);
    await expect(hint).toBeHidden({ timeout: 100 });
  }).toPass();
  await expect(page.getByText('Used 1 times')).toBeVisible();
});

test('each tap copies, one bubble tells of it, and none when the phone refuses', async ({
  page,
  openPiece,
  sandbox,
}) => {
  await openPiece('Bubbles');
  const code = page.getByRole('button', { name: 'RAVI12' });
  // Both clicks are made inside the page, which keeps them about 300 ms apart however slow the
  // test runner is.
  await code.evaluate((button: HTMLElement) => {
    button.click();
    setTimeout(() => button.click(), 300);
  });
  await expect(page.getByText('Code copied')).toHaveCount(1);
  // The first bubble has to be gone before the phone refuses, or it could be taken for a new one
  // below.
  await expect(page.getByText('Code copied')).toBeHidden();
  expect(await sandbox.sink('clipboard')).toHaveLength(2);
  await sandbox.control('setPhone', { faults: { clipboard: 'fail' } });
  await code.click();
  await expect(page.getByText('Something went wrong, please try again')).toBeVisible();
  await expect(page.getByText('Code copied')).toBeHidden();
});

test('a bubble on a card opens alone, stays inside the screen and lets other taps through', async ({
  page,
  openPiece,
}) => {
  await openPiece('Bubbles');
  await page.getByRole('button', { name: 'About the prize' }).click();
  const bubble = page.getByText('Bonus cash');
  await expect(bubble).toBeInViewport({ ratio: 0.99 });
  await expect(page.getByText('Opened 0 times')).toBeVisible();
  // One tap does two things: it closes the bubble and opens the contest under it. The tap that
  // opened the bubble had left the count at 0.
  await page.getByRole('button', { name: 'Open the contest' }).click({ position: { x: 200, y: 20 } });
  await expect(bubble).toBeHidden();
  await expect(page.getByText('Opened 1 times')).toBeVisible();
});

test('tabs are chosen by keys, and none of the pieces loops with reduced motion', async ({
  page,
  openPiece,
}) => {
  // Set before the pieces open, so they start out with reduced motion.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openPiece('SkewedTabBar');
  await page.getByRole('tab', { name: 'Players' }).focus();
  await page.keyboard.press('ArrowRight');
  await expect(page.getByRole('tab', { name: 'Prizes' })).toBeFocused();
  await expect(page.getByText('Tab 2')).toBeVisible();
  await openPiece('motion');
  // Counts the page's animations that repeat without end. Those that finish by themselves are
  // allowed.
  const loops = () =>
    document.getAnimations().filter((one) => one.effect?.getComputedTiming().iterations === Infinity).length;
  expect(await page.evaluate(loops)).toBe(0);
});
