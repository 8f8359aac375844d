import { apiProvider } from '../../api/client.ts';
import { futureFamily } from '../../container/providers.ts';
import { reviewNewsNotifierProvider } from '../../fairplay/reviewNews.ts';
import type { CashBattleUser } from '../../models/cashBattle.ts';
import { newestContestProvider } from '../data/contestNews.ts';
import { getDQUsers } from '../operations.ts';

/** Who was thrown out of a contest. */
export const getDQUserForContestProvider = futureFamily<{ readonly id: string }, readonly CashBattleUser[]>(
  'getDQUserForContestProvider',
  (ref, { id }) => {
    ref.watch(reviewNewsNotifierProvider({ contestId: id }));
    // Review news are held back for some seconds, the end of the contest is not.
    ref.watch(newestContestProvider({ id }), (contest) => contest?.state === 'done');
    return ref.read(apiProvider).send(getDQUsers, { id }, { attempts: 5, afterNews: true });
  },
);
