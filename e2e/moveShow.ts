import type { Sandbox } from './app.ts';

/** Moves the clock to so many seconds after a show's start. Its rounds can be long, and nobody waits for their end. */
export async function moveShow(sandbox: Sandbox, id: string, seconds: number): Promise<void> {
  const { startsAt } = await sandbox.control<{ startsAt: string }>('readDocument', {
    key: `twist/tournaments/${id}`,
  });
  await sandbox.control('moveClock', { toMs: Date.parse(startsAt) + seconds * 1000 });
}
