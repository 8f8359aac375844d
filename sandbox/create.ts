import { createQueryHandler } from './query.ts';
import { Sandbox } from './sandbox.ts';

/** The whole sandbox, seeded. The same in the browser's server and in tests. */
export function createSandbox(): Sandbox {
  const sandbox = new Sandbox();
  sandbox.route('/query', createQueryHandler(sandbox));
  sandbox.reset();
  return sandbox;
}
