import type { Page } from '@playwright/test';
import type { Sandbox } from '../e2e/app.ts';

interface Show {
  readonly games: readonly string[];
  readonly playS: number;
  readonly bots?: number;
}

/** Joins a tournament and gives the moment at which its first round is played, by the machine's clock. */
export async function joinShow(
  page: Page,
  sandbox: Sandbox,
  { games, playS, bots = 4 }: Show,
): Promise<number> {
  const { id } = await sandbox.control<{ id: string }>('openTwist', {
    bots,
    maxPlayers: bots + 1,
    minPlayersToStart: bots + 1,
    kickOffWaitTimeInSeconds: 1,
    entryFee: 11,
    gameIds: games,
    rounds: games.map(() => ({
      gameRevealTimeInSeconds: 2,
      playTimeInSeconds: playS,
      leaderboardTimeInSeconds: 1,
      // A list only has shows that pay in every round.
      rankRewardInfo: [{ minRank: 1, maxRank: 1, amount: 1 }],
    })),
  });
  await page.goto('/home/gameHome/quickTwistTournaments');
  await page.getByRole('button', { name: 'Join for ₹11', exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Join' }).click();
  await page.locator('[data-page]').last().locator('main:has(h1) h2').first().waitFor();
  const { startsAt } = await sandbox.control<{ startsAt: string }>('readDocument', {
    key: `twist/tournaments/${id}`,
  });
  return Date.parse(startsAt) + 2000;
}
