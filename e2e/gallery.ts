import { build, preview } from 'vite';
import { test as base, type Page } from './app.ts';

/** The same, with the gallery in place of the app. It is not part of the build that ships. */
export const test = base.extend<{ openPiece: (piece: string, switches?: string) => Promise<void> }>({
  address: [
    async ({}, use, { workerIndex }) => {
      const outDir = `node_modules/.cache/gallery-${workerIndex}`;
      await build({
        logLevel: 'error',
        build: { outDir, emptyOutDir: true, rollupOptions: { input: 'gallery.html' } },
      });
      const server = await preview({ build: { outDir }, preview: { port: 0 }, logLevel: 'error' });
      await use(server.resolvedUrls!.local[0]!.replace(/\/$/, ''));
      await server.close();
    },
    { scope: 'worker' },
  ],
  openPiece: async ({ page }, use) =>
    use(async (piece, switches = '') => {
      await page.goto(`/gallery.html?piece=${piece}&frame=one#${switches}`);
      await page.locator('#stage section').first().waitFor();
    }),
});

export type { Page };
