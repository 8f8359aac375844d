import { addAssets } from './assets.ts';
import { addConfig } from './config.ts';
import { withFaults } from './faults.ts';
import { createQueryHandler } from './query.ts';
import { Sandbox } from './sandbox.ts';
import { addTime } from './time.ts';

/** The whole sandbox, seeded. The same in the browser's server and in tests. */
export function createSandbox(): Sandbox {
  const sandbox = new Sandbox();
  const config = addConfig(sandbox);
  sandbox.route('/query', withFaults(sandbox, createQueryHandler(sandbox, config)));
  addAssets(sandbox);
  addTime(sandbox);
  sandbox.reset();
  return sandbox;
}
