import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { preview } from 'vite';

/** The sandbox's control address, for journeys that move the world on. */
export interface Sandbox {
  control<T = unknown>(command: string, args?: Record<string, unknown>): Promise<T>;
  /** What the app has handed to the outside, in order: "native", "log", "haptics" and so on. */
  sink<T = unknown>(name: string): Promise<T[]>;
  /** The variables of each request for this operation so far. */
  requestsOf(operation: string): Promise<readonly Record<string, unknown>[]>;
  /** The player leaves the app for another one and comes back. */
  comeBack(): Promise<void>;
}

interface Request {
  readonly operation: string;
  readonly variables: Record<string, unknown>;
}

interface Fixtures {
  /** How far the answers to queries are behind. */
  readonly lagMs: number;
  readonly sandbox: Sandbox;
  /**
   * What the page's policy has kept from running, and fields that were read without having been asked for. A journey that
   * ends with any has failed.
   */
  readonly refusals: string[];
  /** Opens the app for somebody who signed in earlier. */
  readonly openAs: (phone: string, path?: string) => Promise<void>;
}

interface WorkerFixtures {
  /** The build that is tested, by its mode. */
  readonly build: 'journeys' | 'production';
  readonly address: string;
}

/** What a usual phone draws over the app: the clock above it, and the line to swipe home by below. */
export const BARS = { top: 36, bottom: 24 };

/**
 * A journey through the built app. Each worker has a server of its own with its own sandbox, and each test
 * starts from the seed.
 */
export const test = base.extend<Fixtures, WorkerFixtures>({
  build: ['journeys', { option: true, scope: 'worker' }],
  address: [
    async ({ build }, use) => {
      const server = await preview({
        mode: build,
        preview: { port: 0, strictPort: false },
        logLevel: 'error',
      });
      // Or a request is lost that comes just when the server closes its idle connection.
      Object.assign(server.httpServer, { keepAliveTimeout: 0 });
      const address = server.resolvedUrls?.local[0];
      if (!address) throw new Error('The preview server has no address');
      await use(address.replace(/\/$/, ''));
      await server.close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ address }, use) => use(address),
  lagMs: [0, { option: true }],
  sandbox: [
    async ({ address, browser, lagMs }, use) => {
      // A second phone of the test before would go on asking, with tokens that now belong to another player.
      await Promise.all(browser.contexts().map((context) => context.close()));
      const control = async <T>(command: string, args: Record<string, unknown> = {}): Promise<T> => {
        const answer = await fetch(`${address}/sandbox/control`, {
          method: 'POST',
          body: JSON.stringify({ command, ...args }),
        });
        if (!answer.ok) throw new Error(`${command}: ${await answer.text()}`);
        return (await answer.json()) as T;
      };
      await control('reset', { hour: 12, lagMs });
      await control('setPhone', { insets: BARS });
      await use({
        control,
        sink: (name) => control('readSink', { sink: name }),
        async requestsOf(operation) {
          const requests = await control<Request[]>('requests');
          return requests
            .filter((request) => request.operation === operation)
            .map(({ variables }) => variables);
        },
        async comeBack() {
          await control('setPhone', { isInForeground: false });
          await control('setPhone', { isInForeground: true });
        },
      });
    },
    { auto: true },
  ],
  refusals: [
    async ({ page }, use) => {
      const refusals: string[] = [];
      page.on('console', (line) => {
        if (line.text().includes('Content Security Policy')) refusals.push(line.text());
      });
      page.on('pageerror', ({ message }) => {
        if (message.includes('never asks for')) refusals.push(message);
      });
      await use(refusals);
      expect(refusals).toEqual([]);
    },
    { auto: true },
  ],
  openAs: ({ page, sandbox }, use) =>
    use(async (phone, path = '/') => {
      await signIn(page, sandbox, phone);
      await page.goto(path);
    }),
});

/**
 * A closed page or dialog leaves the browser's history a moment later. Waits until it is so many steps deep: a reload
 * before that would open it again.
 */
export const wentBackTo = (page: Page, depth: number): Promise<void> =>
  expect.poll(() => page.evaluate(() => history.state.depth)).toBe(depth);

/** Lists draw what comes into view, so the way down takes some steps. */
export async function scrollDownTo(target: Locator): Promise<void> {
  const { mouse } = target.page();
  await expect(async () => {
    await mouse.move(200, 400);
    await mouse.wheel(0, 3000);
    await expect(target).toBeInViewport({ timeout: 200 });
  }).toPass();
}

/** Makes a page that is still to be opened the phone of somebody who signed in earlier. */
export async function signIn(page: Page, sandbox: Sandbox, phone: string): Promise<void> {
  const session = JSON.stringify(await sandbox.control('signIn', { phone }));
  await page.addInitScript((session) => {
    // Only once, or a reload after a sign-out would sign in again.
    if (sessionStorage.getItem('was here')) return;
    sessionStorage.setItem('was here', 'yes');
    localStorage.setItem('secure userIdRefresher', session);
  }, session);
}

export { expect, type Page };
