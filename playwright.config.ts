import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { browserPath } from './e2e/browser.ts';

/** Found once; the workers get it from the environment. */
process.env.CHROMIUM = browserPath();

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  // Each drives a browser and a server of its own, and games are played against the clock.
  workers: Math.max(1, Math.floor(availableParallelism() * 0.75)),
  // Each step has a time of its own. This one only ends what goes round in circles.
  timeout: 180_000,
  expect: { timeout: 20_000 },
  reporter: 'list',
  use: {
    launchOptions: {
      executablePath: process.env.CHROMIUM,
      // Letters are as wide as on a phone.
      args: ['--font-render-hinting=none'],
    },
    viewport: { width: 412, height: 915 },
    hasTouch: true,
    isMobile: true,
    // All that the phone's web view says of itself, too.
    userAgent: 'Tarvelin v1',
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
    screenshot: 'only-on-failure',
  },
});
