import { addConfig } from './config.ts';
import { withFaults } from './faults.ts';
import { createQueryHandler } from './query.ts';
import { Sandbox } from './sandbox.ts';
import { addTime } from './time.ts';

/** The whole sandbox, seeded. The same in the browser's server and in tests. */
export function createSandbox(): Sandbox {
  const sandbox = new Sandbox();
  sandbox.route('/query', withFaults(sandbox, createQueryHandler(sandbox)));
  addConfig(sandbox);
  addTime(sandbox);
  sandbox.reset();
  return sandbox;
}
