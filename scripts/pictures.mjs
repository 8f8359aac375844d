// npm run pictures [piece…]: draws every piece of the gallery into pictures/, in all its frames, in English and with
// long words in Hindi, and what each of its states opens over the page.
import { execSync } from 'node:child_process';
import { mkdirSync, rmSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { build, preview } from 'vite';

/**
 * One directory serves both the build and the preview server, so the two settings below have to
 * name the same place.
 */
const outDir = 'node_modules/.cache/gallery';
/** Of a piece that goes on for long, the first screens say enough. */
const MOST_SCREENS = 6;

await build({
  logLevel: 'warn',
  build: { outDir, emptyOutDir: true, rollupOptions: { input: 'gallery.html' } },
});
/**
 * Port 0 lets the system pick a free port, so the address is read back from the running server.
 */
const server = await preview({ logLevel: 'warn', build: { outDir }, preview: { port: 0 } });
const address = `${server.resolvedUrls.local[0]}gallery.html`;
/**
 * CHROMIUM wins, then the first path that which prints. Without `|| true` execSync would throw as
 * soon as one of the names is not installed.
 */
const executablePath =
  process.env.CHROMIUM ??
  execSync('which chromium-headless-shell chromium google-chrome || true', { encoding: 'utf8' }).split(
    '\n',
  )[0];
const browser = await chromium.launch(executablePath ? { executablePath } : {});

try {
  const overview = await browser.newPage();
  await overview.goto(address);
  const all = await overview.locator('nav a').allTextContents();
  const frames = await overview
    .locator('iframe')
    .evaluateAll((frames) =>
      frames.map(({ title, width, height }) => ({ title, width: +width, height: +height })),
    );
  const wanted = process.argv.length > 2 ? process.argv.slice(2) : all;
  // Names are checked before the old pictures are deleted, so a mistyped piece costs nothing.
  const unknown = wanted.filter((piece) => !all.includes(piece));
  if (unknown.length > 0)
    throw new Error(`No piece is called ${unknown.join(' or ')}. There are ${all.join(', ')}.`);
  rmSync('pictures', { recursive: true, force: true });
  mkdirSync('pictures');
  for (const { title, ...viewport } of frames) {
    for (const words of ['', 'hindi']) {
      const page = await browser.newPage({ viewport, deviceScaleFactor: 2 });
      for (const piece of wanted) {
        // Empty parts drop out of the name: piece Card, screen 2, frame phone and Hindi give
        // Card-2-phone-hindi.png, and the first English screen gives Card-phone.png.
        const draw = (part) =>
          page.screenshot({ path: `pictures/${[piece, part, title, words].filter(Boolean).join('-')}.png` });
        const open = async (state, switches) => {
          await page.goto(
            `${address}?piece=${piece}&state=${state}&frame=${title}#still&${words}&${switches}`,
          );
          await page.locator('#stage section').first().waitFor({ state: 'attached' });
          await page.evaluate(() => document.fonts.ready);
        };
        await open('', '');
        const list = page.locator('[data-switches]');
        // Tells whether more lies below. With 2000 pixels of content and 800 visible, screens 0
        // and 1 answer true and screen 2 false, so three pictures are drawn.
        const scrollTo = (screen) =>
          list.evaluate((list, screen) => {
            list.scrollTop = screen * list.clientHeight;
            return list.scrollHeight > (screen + 1) * list.clientHeight;
          }, screen);
        for (let screen = 0, goesOn = true; goesOn && screen < MOST_SCREENS; screen += 1) {
          goesOn = await scrollTo(screen);
          await draw(screen || '');
        }
        // What a state opens over the page: the state is drawn once more, alone.
        const openers = await page.locator('[data-switches] > section').evaluateAll(async (sections) => {
          const layers = () => document.querySelectorAll('#stage [aria-modal]').length;
          const found = [];
          for (const section of sections) {
            const before = layers();
            section.querySelector('button')?.click();
            await new Promise((drawn) => setTimeout(drawn, 50));
            if (layers() > before) found.push(section.ariaLabel);
          }
          return found;
        });
        for (const state of openers) {
          // The page is loaded afresh for each opener, which clears away the layers that the
          // search above left open.
          await open(state, 'open');
          await page.locator('#stage [aria-modal]').waitFor();
          await page.waitForTimeout(100);
          await draw(state);
        }
      }
      await page.close();
    }
  }
  console.log(`${wanted.length} pieces are in pictures/`);
} finally {
  await browser.close();
  await server.close();
}
