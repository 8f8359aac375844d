// Builds the app and measures what players feel most, or the part that a word names, or "all".
import { spawnSync } from 'node:child_process';

const [word = ''] = process.argv.slice(2);
for (const command of ['vite build --logLevel warn', 'playwright test --config bench/playwright.config.ts']) {
  const { status } = spawnSync(command, {
    shell: true,
    stdio: 'inherit',
    env: { ...process.env, BENCH: word },
  });
  if (status !== 0) process.exit(1);
}
