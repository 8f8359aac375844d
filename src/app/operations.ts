/*
 * Defines the query for the latest app version and its release notes link.
 */
import { query } from '../api/operationRow.ts';
import { anything } from '../models/kit/kinds.ts';

export const getLatestVersion = query(
  'getLatestVersion',
  {},
  'getLatestAppVersionV2 { version releaseNotesLink }',
  anything,
  { isOpen: true },
);
