import { apiProvider } from '../../api/client.ts';
import { failureText, isOutcomeUnknown } from '../../api/failures.ts';
import { leaveCashBattle } from '../../api/operations/contests.ts';
import type { Container } from '../../container/container.ts';
import { contestRepositoryProvider } from '../../contests/contestRepository.ts';
import { contestTopicsProvider } from '../../contests/contestTopics.ts';
import { errorReporterProvider } from '../../services/errorReporter.ts';
import { textsProvider } from '../../services/localization.ts';
import { showMessage } from '../../ui/messages.ts';
import { staleAfterMoney } from '../../wallet/staleAfterMoney.ts';

/** Gives up the player's place and gets the fee back. Never fails: who is still in reads why. */
export async function leaveContest(container: Container, id: string): Promise<void> {
  const answer = await askToLeave(container, id);
  const isStillIn = await lookAgain(container, id);
  staleAfterMoney(container);
  const say = container.read(textsProvider);
  const problems = {
    left: undefined,
    refused: answer.reason ?? say('leaveContest.notLeft'),
    // Only the contest itself can tell what became of it.
    lost: isStillIn === undefined ? say('leaveContest.unclear') : isStillIn && say('leaveContest.notLeft'),
  };
  const problem = problems[answer.kind];
  if (problem) showMessage(container, '~1~', { items: [problem] });
}

interface Answer {
  readonly kind: 'left' | 'refused' | 'lost';
  readonly reason?: string;
}

async function askToLeave(container: Container, cashBattleID: string): Promise<Answer> {
  try {
    const hasLeft = await container.read(apiProvider).send(leaveCashBattle, { cashBattleID });
    return { kind: hasLeft ? 'left' : 'refused' };
  } catch (error) {
    container.read(errorReporterProvider).reportFailure('leaving a contest', error);
    return isOutcomeUnknown(error) ? { kind: 'lost' } : { kind: 'refused', reason: failureText(error) };
  }
}

/** Whether the player has a place; undefined when nobody can tell. The push topics follow. */
async function lookAgain(container: Container, id: string): Promise<boolean | undefined> {
  try {
    const contest = await container.read(contestRepositoryProvider).getCashBattle(id, 1);
    container.read(contestTopicsProvider).update(contest);
    return contest.currentUser !== null;
  } catch (error) {
    container.read(errorReporterProvider).reportFailure('reading a contest after leaving it', error);
    return undefined;
  }
}
