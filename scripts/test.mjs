// Everything that has to hold, in one run. Ends with one line: N passed, N failed.
import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';

const results = 'node_modules/.cache/results';
rmSync(results, { recursive: true, force: true });
mkdirSync(results, { recursive: true });

let passed = 0;
let failed = 0;

function run(command, env = {}) {
  console.log(`\n> ${command}`);
  const { status } = spawnSync(command, { shell: true, stdio: 'inherit', env: { ...process.env, ...env } });
  return status === 0;
}

function step(command) {
  const ok = run(command);
  if (ok) passed += 1;
  else failed += 1;
  return ok;
}

/** Runs tests and adds their own counts; a run that breaks off without counting one is one failure. */
function tests(command, env, read) {
  const ok = run(command, env);
  const counts = read();
  passed += counts.passed;
  failed += ok ? counts.failed : Math.max(counts.failed, 1);
}

/** Journeys that failed, and passed when they were played again. */
const retried = [];

const retriedIn = ({ file, specs = [], suites = [] }) => [
  ...specs
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ title }) => `${file}: ${title}`),
  ...suites.flatMap(retriedIn),
];

function fromFile(name, count) {
  return () => {
    try {
      return count(JSON.parse(readFileSync(`${results}/${name}`, 'utf8')));
    } catch {
      return { passed: 0, failed: 0 };
    }
  };
}

step('tsc -p .');
step('biome check .');
tests(
  `vitest run --reporter=minimal --reporter=json --outputFile=${results}/unit.json`,
  {},
  fromFile('unit.json', (unit) => ({ passed: unit.numPassedTests, failed: unit.numFailedTests })),
);
if (step('vite build --mode journeys --logLevel warn')) {
  tests(
    // Games are played against the clock, which a machine that others use too may lose once.
    'playwright test --retries=2 --reporter=list,json',
    { PLAYWRIGHT_JSON_OUTPUT_NAME: `${results}/journeys.json` },
    fromFile('journeys.json', ({ stats, suites }) => {
      retried.push(...suites.flatMap(retriedIn));
      return { passed: stats.expected + stats.flaky, failed: stats.unexpected };
    }),
  );
}

if (retried.length > 0) console.log(`\nPassed only when played again:\n  ${retried.join('\n  ')}`);
console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed > 0 ? 1 : 0;
