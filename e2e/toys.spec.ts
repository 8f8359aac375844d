import { expect, test } from './app.ts';
import { toyPlayers } from './toyPlayers.ts';

test.use({ viewport: { width: 915, height: 412 }, hasTouch: true });

const KABIR = '+919000000001';

for (const [game, play] of Object.entries(toyPlayers))
  test(`${game} is played to 24 points with the hand`, async ({ page, sandbox, openAs }) => {
    await openAs(KABIR, `/home/gameHome/tryGamePage?miniGameId=${game}&difficulty=2`);
    const score = page.getByLabel(/^Score: /);
    await expect(page.getByText('Lvl 2')).toBeVisible();
    // Until then the app fetches its other pages.
    await page.waitForTimeout(4000);
    const asked: string[] = [];
    page.on('request', (request) => {
      // The window's icon is of type "other".
      if (!/\/(query|sandbox)/.test(request.url()) && request.resourceType() !== 'other')
        asked.push(request.url());
    });
    const points = async () => Number((await score.getAttribute('aria-label'))!.split(' ')[1]);
    while ((await points()) < 24) await play(page, sandbox);
    expect(asked).toEqual([]);
  });
