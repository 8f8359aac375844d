/*
 * Offers a code patch if the setting `hasCodePatch` says so. A download leaves just a record.
 */
import type { CodePatchesPort } from '../codePatches.ts';
import { answerAs, record, setting } from './phone.ts';

export const codePatches: CodePatchesPort = {
  isAvailable: () => answerAs('codePatches', () => setting('hasCodePatch', false)),
  download: () => answerAs('codePatches', () => record('codePatch', 'download')),
};
