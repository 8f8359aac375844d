/*
 * Feeds a tournament notifier by hand through a stub database and checks that its error outlives a
 * later update. The stub keeps the callbacks that the notifier hands over when it subscribes, so
 * the test decides when a document arrives and when a board fails. The order matters: the board's
 * failure callback exists only after the first tournament document has made the notifier follow
 * its boards.
 */
import { expect, test, vi } from 'vitest';
import { Container, override } from '../../container/container.ts';
import type { DocumentDatabase } from '../../platform/documents.ts';
import { type Platform, platformProvider } from '../../platform/platform.ts';
import { twistDatabaseProvider } from './database.ts';
import { tournamentDataNotifierProvider } from './tournamentData.ts';

vi.mock('../../services/log/log.ts');

/**
 * One round means one board to follow. There is no `id` here, as the notifier adds the one from
 * its key.
 */
const waiting = {
  createdAt: '2026-03-10T06:30:00Z',
  configId: 'quick',
  config: { maxPlayers: 9, entryFee: 10, prizePoolConfig: {}, rounds: [{}] },
};

test('a board that cannot be read is still told after news of the tournament', () => {
  let tellTournament: Parameters<DocumentDatabase['watchDocument']>[1] = () => {};
  let failBoard = (_: unknown) => {};
  const database: Partial<DocumentDatabase> = {
    watchDocument(_, listener) {
      tellTournament = listener;
      return () => {};
    },
    watchCollection(_, _filters, _listener, fail) {
      failBoard = fail;
      return () => {};
    },
  };
  const container = new Container([
    override(twistDatabaseProvider, database as DocumentDatabase),
    override(platformProvider, { crashReporter: { record: async () => {} } } as unknown as Platform),
  ]);
  const data = tournamentDataNotifierProvider({ id: '7' });
  container.subscribe(data, () => {});
  container.read(data);
  tellTournament(waiting);
  const error = new Error('Not allowed');
  failBoard(error);
  // The number of rounds is still 1, so the board is not subscribed to again and its error has to
  // be carried over into the new state.
  tellTournament({ ...waiting, playerCount: 2 });
  expect(container.read(data)).toMatchObject({ tournament: { playerCount: 2 }, boards: undefined, error });
});
