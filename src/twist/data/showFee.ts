import { apiProvider } from '../../api/client.ts';
import { futureFamily } from '../../container/providers.ts';
import type { EntryFeeBreakUp } from '../../models/contestConfig.ts';
import { followsMoney } from '../../wallet/balance/moneyEpoch.ts';
import { getTwistTournamentEntryFeeBreakup } from '../operations.ts';
import type { ShowKey } from './joinShow.ts';

/** How the player's money would pay the fee of a show. */
export const getEntryInfoForTwistTournamentProvider = futureFamily<ShowKey, EntryFeeBreakUp>(
  'getEntryInfoForTwistTournamentProvider',
  (ref, key) => ref.read(apiProvider).send(getTwistTournamentEntryFeeBreakup, key),
  followsMoney,
);
