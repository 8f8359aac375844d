import { apiProvider } from '../../api/client.ts';
import { failureText, isOutcomeUnknown } from '../../api/failures.ts';
import type { Container } from '../../container/container.ts';
import type { CashBattle } from '../../models/cashBattle.ts';
import { reportFailure } from '../../services/errorReporter.ts';
import { textsProvider } from '../../services/localization.ts';
import { showWords } from '../../ui/layers/messages.ts';
import { copy } from '../../value/value.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { contestNewsProvider } from '../data/contestNews.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import { leaveCashBattle } from '../operations.ts';

/** Gives up the player's place and gets the fee back. Never fails: who is still in reads why. */
export async function leaveContest(container: Container, contest: CashBattle): Promise<void> {
  const problem = await askToLeave(container, contest.id);
  if (problem === undefined) {
    container.read(contestNewsProvider).take(copy(contest, { currentUser: null }));
  }
  moneyHasMoved(container);
  showWords(container, problem ?? '');
}

/** What the player reads when he has not left; undefined when he has. */
async function askToLeave(container: Container, cashBattleID: string): Promise<string | undefined> {
  const say = container.read(textsProvider);
  try {
    const hasLeft = await container.read(apiProvider).send(leaveCashBattle, { cashBattleID });
    return hasLeft ? undefined : say('leaveContest.notLeft');
  } catch (error) {
    reportFailure(container, 'leaving a contest', error);
    if (!isOutcomeUnknown(error)) return failureText(error);
  }
  // Only the contest itself can tell what became of it.
  try {
    const contest = await container.read(contestRepositoryProvider).getCashBattle(cashBattleID, 1);
    return contest.currentUser ? say('leaveContest.notLeft') : undefined;
  } catch (error) {
    reportFailure(container, 'reading a contest after leaving it', error);
    return say('leaveContest.unclear');
  }
}
