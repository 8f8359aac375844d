import { defineConfig } from '@playwright/test';
import journeys from '../playwright.config.ts';
import { testsFor } from './rows.ts';

/** One measurement at a time, or they slow each other down. */
export default defineConfig({
  ...journeys,
  testDir: '.',
  outputDir: '../test-results',
  testMatch: '*.bench.ts',
  grep: testsFor(process.env.BENCH ?? ''),
  workers: 1,
  fullyParallel: false,
  timeout: 300_000,
  use: { ...journeys.use, build: 'production' } as typeof journeys.use,
  reporter: './table.ts',
});
