/*
 * Checks what windows see of each other's documents when they share a sandbox: watches, queries,
 * merges and updates. One sandbox serves all three tests, so documents outlive the test that wrote
 * them. The tests stay apart because each uses a collection of its own.
 */
import { expect, test, vi } from 'vitest';
import { createSandbox } from '../../../sandbox/createSandbox.ts';
import { documentsOf } from '../../testing/phone.ts';

const sandbox = createSandbox();
const openWindow = () => documentsOf(sandbox)('twist');

const fail = (error: unknown) => {
  throw error;
};

test('what one window writes appears in another, and a query on either of two fields follows', async () => {
  const [mine, other] = [openWindow(), openWindow()];
  const players: unknown[] = [];
  const either = [
    { field: 'instantTournamentId', equals: '7' },
    { field: 'scheduledTournamentId', equals: '7' },
  ];
  other.watchCollection('users', [{ either }], (found) => players.push(found.map(({ id }) => id)), fail);
  // The empty first answer has to be in before the writes begin, or it might already hold the
  // first player.
  await vi.waitFor(() => expect(players).toEqual([[]]));

  const heard = (ids: readonly string[]) => vi.waitFor(() => expect(players.at(-1)).toEqual(ids));
  await mine.merge('users/a', { instantTournamentId: '7' });
  await heard(['a']);
  // "8" matches neither condition, so this write must not call the listener.
  await mine.merge('users/c', { scheduledTournamentId: '8' });
  await mine.merge('users/b', { scheduledTournamentId: '7' });
  await heard(['a', 'b']);
  await mine.merge('users/a', { instantTournamentId: null });
  await heard(['b']);
  // The sandbox is asked directly here, so the key also names the database, which a window adds by
  // itself.
  sandbox.documents.remove('twist/users/b');
  await heard([]);
  // One call each for none, a, a with b, b, and none again. A call for c would make six.
  expect(players).toHaveLength(5);
  expect(await other.readDocuments('users', ['c', 'x'])).toEqual([
    { id: 'c', data: { scheduledTournamentId: '8' } },
  ]);
});

test('two quick writes show at once, keep their order and the microseconds, and never flicker', async () => {
  const [mine, other] = [openWindow(), openWindow()];
  const seen: unknown[] = [];
  const path = 'tournaments/9';
  mine.watchDocument(path, (data) => seen.push(data?.startsAt), fail);
  await vi.waitFor(() => expect(seen).toHaveLength(1));

  const times = ['2026-01-01T10:00:00.123456Z', '2026-01-01T10:00:01.000001Z'];
  // Both writes begin before either is answered.
  await Promise.all(times.map((time) => mine.merge(path, { startsAt: Temporal.Instant.from(time) })));
  // Undefined stands for the missing document. Each time then appears once, as text with all six
  // decimals, and the first never returns after the second.
  expect(seen).toEqual([undefined, ...times]);
  const [found] = await other.readDocuments('tournaments', ['9']);
  expect(found?.data).toEqual({ startsAt: times[1] });
});

test('a merge keeps what stands beside it, an update replaces a field and needs the document', async () => {
  const mine = openWindow();
  await mine.merge('twistGames/configs', {
    colorClash: { sandbox: false, old: 1 },
    pikPick: { sandbox: true },
  });
  await mine.merge('twistGames/configs', { pikPick: { old: 2 } });
  // The new map takes the place of the whole `colorClash`, so `old: 1` goes, while `pikPick` keeps
  // both its fields.
  await mine.update('twistGames/configs', { colorClash: { sandbox: true } });
  expect(await mine.readDocuments('twistGames', ['configs'])).toEqual([
    { id: 'configs', data: { colorClash: { sandbox: true }, pikPick: { sandbox: true, old: 2 } } },
  ]);
  await expect(mine.update('twistGames/none', { a: 1 })).rejects.toThrow('There is no document');
});
