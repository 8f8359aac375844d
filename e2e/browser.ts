import { execFileSync, execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { chromium } from '@playwright/test';

/** The first draws no window of its own, which would take as much of the processor as the page. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
  'chrome',
];

function installed(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of NAMES) {
    try {
      return execFileSync('which', [name], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] }).trim();
    } catch {
      // Not this one.
    }
  }
  const own = chromium.executablePath();
  return existsSync(own) ? own : undefined;
}

const isRoot = process.getuid?.() === 0;
const aptInstall = (name: string) =>
  `apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq ${name}`;
const INSTALLERS = [
  // Older systems have only the second.
  ...(isRoot ? ['chromium-headless-shell', 'chromium'].map(aptInstall) : []),
  'npx playwright install chromium',
];

/** The browser that drives the app: an installed one, or one that this machine lets us install. */
export function browserPath(): string {
  for (const install of ['true', ...INSTALLERS]) {
    try {
      execSync(install, { stdio: ['ignore', 'ignore', 'inherit'] });
    } catch {
      continue;
    }
    const path = installed();
    if (path) return path;
  }
  throw new Error(
    'The journeys need a browser: install Chromium or Chrome, or name one in CHROMIUM=/path/to/it.',
  );
}
