/*
 * Asks the API for the message home shows as news, which may be missing.
 */
import { query } from '../api/operationRow.ts';
import { inside, maybe, text } from '../models/kit/kinds.ts';

export const getHomeScreenNotificationMessage = query(
  'getHomeScreenNotificationMessage',
  {},
  'features { homeScreenNotificationMessage }',
  inside('homeScreenNotificationMessage', maybe(text)),
);
