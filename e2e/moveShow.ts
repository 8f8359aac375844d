import type { Sandbox } from './app.ts';

interface Times {
  readonly startsAt: string | null;
  /** Until the show has started. */
  readonly scheduledStartsAt: string;
}

/** Moves the clock to so many seconds after a show's start, or before it. Nobody waits for the end of a long round. */
export async function moveShow(sandbox: Sandbox, id: string, seconds: number): Promise<void> {
  const key = `twist/tournaments/${id}`;
  const { startsAt, scheduledStartsAt } = await sandbox.control<Times>('readDocument', { key });
  await sandbox.control('moveClock', { toMs: Date.parse(startsAt ?? scheduledStartsAt) + seconds * 1000 });
}
