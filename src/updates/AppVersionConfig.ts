import { text, whole } from '../models/kit/kinds.ts';
import { type RecordOf, record } from '../models/kit/record.ts';

/** The newest version, by its build number. */
export const AppVersionConfig = record('AppVersionConfig', () => ({
  version: whole,
  releaseNotesLink: text,
}));
export type AppVersionConfig = RecordOf<typeof AppVersionConfig>;
