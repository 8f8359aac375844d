import type { Sandbox } from './sandbox.ts';

/** The clock that the app sets its own by. */
export function addTime(sandbox: Sandbox): void {
  let error = 0;
  sandbox.route('/sandbox/time', () => Response.json(sandbox.clock.now() + error));
  sandbox.command('setTimeError', ({ seconds }) => {
    error = Number(seconds) * 1000;
    sandbox.updates.send('time', null);
  });
  sandbox.onReset(() => {
    error = 0;
    sandbox.updates.send('time', null);
  });
}
