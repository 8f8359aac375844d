/*
 * Deletes nothing; a call to clear only leaves a record.
 */
import type { TemporaryFilesPort } from '../temporaryFiles.ts';
import { answerAs, record } from './phone.ts';

export const temporaryFiles: TemporaryFilesPort = {
  clear: () => answerAs('temporaryFiles', () => record('temporaryFiles', 'cleared')),
};
