// Builds the app and measures what players feel most, or the part that a word names, or "all".
import { spawnSync } from 'node:child_process';

const [word = ''] = process.argv.slice(2);
const env = { ...process.env, BENCH: word };
for (const command of [
  'vite build --logLevel error',
  'playwright test --config bench/playwright.config.ts',
]) {
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit', env });
  if (status !== 0) process.exit(1);
}
