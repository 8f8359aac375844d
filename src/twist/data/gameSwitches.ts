/*
 * Follows the document of game switches in the show's database and writes to that same document.
 * An entry lies under the name of its game.
 */
import { streamProvider } from '../../container/providers.ts';
import type { Reader } from '../../container/ref.ts';
import type { TwistGame } from '../../games/catalogue.ts';
import type { DocumentData } from '../../platform/documents.ts';
import { SWITCHES_PATH } from '../rules/gameSwitches.ts';
import { twistDatabaseProvider } from './database.ts';

/** Which games staff have taken out of tournaments, or put in. */
export const gameSwitchesProvider = streamProvider<DocumentData | null>(
  'gameSwitchesProvider',
  (ref) => (next, fail) => ref.read(twistDatabaseProvider).watchDocument(SWITCHES_PATH, next, fail),
);

/**
 * The caller passes the new value; nothing is flipped here, so a repeated call writes the same
 * thing.
 */
export const toggleGameSandbox = (ref: Reader, game: TwistGame, sandbox: boolean): Promise<void> =>
  ref.read(twistDatabaseProvider).update(SWITCHES_PATH, { [game]: { sandbox } });
