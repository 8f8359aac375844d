import { defineConfig } from 'vitest/config';
import { preact } from './preact.ts';

export default defineConfig({
  plugins: [preact],
  define: { __DEVICE__: 'false', __CHECKS_READS__: 'true' },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts', 'art/**/*.test.ts', 'scripts/**/*.test.ts'],
    setupFiles: ['src/value/temporal.ts', 'src/testing/loadTexts.ts'],
    // A machine in UTC cannot tell a local time from a universal one.
    env: { TZ: 'Asia/Kolkata' },
    // Some live through a whole day of the sandbox, on machines that have other things to do.
    testTimeout: 30_000,
    hookTimeout: 30_000,
  },
});
