/*
 * Defines the request for the newest published version, whose answer is read as an
 * `AppVersionConfig`.
 */
import { query } from '../api/operationRow.ts';
import { AppVersionConfig } from './AppVersionConfig.ts';

export const getLatestVersion = query(
  'getLatestVersion',
  {},
  'getLatestAppVersionV2 { version releaseNotesLink }',
  AppVersionConfig,
  { isOpen: true },
);
