// npm run pictures [piece…]: draws every piece of the gallery, in both ways to hold a phone, into pictures/.
import { execSync } from 'node:child_process';
import { mkdirSync, rmSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { build, preview } from 'vite';

const outDir = 'node_modules/.cache/gallery';
const SIZES = { portrait: { width: 412, height: 915 }, landscape: { width: 915, height: 412 } };

await build({
  logLevel: 'warn',
  build: { outDir, emptyOutDir: true, rollupOptions: { input: 'gallery.html' } },
});
const server = await preview({ logLevel: 'warn', build: { outDir }, preview: { port: 0 } });
const address = `${server.resolvedUrls.local[0]}gallery.html`;
const executablePath =
  process.env.CHROMIUM ??
  execSync('which chromium google-chrome || true', { encoding: 'utf8' }).split('\n')[0];
const browser = await chromium.launch(executablePath ? { executablePath } : {});
try {
  const overview = await browser.newPage();
  await overview.goto(address);
  const all = await overview.locator('nav a').allTextContents();
  const wanted = process.argv.length > 2 ? process.argv.slice(2) : all;
  rmSync('pictures', { recursive: true, force: true });
  mkdirSync('pictures');
  for (const [frame, viewport] of Object.entries(SIZES)) {
    for (const words of ['', 'hindi']) {
      const page = await browser.newPage({ viewport, deviceScaleFactor: 2 });
      for (const piece of wanted) {
        await page.goto(`${address}?piece=${piece}&frame=${frame}#${words}`);
        await page.locator('#stage section').first().waitFor();
        await page.evaluate(() => document.fonts.ready);
        await page.screenshot({ path: `pictures/${[piece, frame, words].filter(Boolean).join('-')}.png` });
      }
      await page.close();
    }
  }
  console.log(`${wanted.length} pieces are in pictures/`);
} finally {
  await browser.close();
  await server.close();
}
