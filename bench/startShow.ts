import type { Page } from '@playwright/test';
import type { Sandbox } from '../e2e/app.ts';

interface Show {
  readonly games: readonly string[];
  /** As many as games unless said otherwise. */
  readonly rounds?: number;
  /** How long the parts of each round are. */
  readonly seconds: readonly [reveal: number, play: number, table: number];
  readonly bots?: number;
  /** What each of the first players wins in every round, in rupees. A list only has shows that pay in each. */
  readonly prize?: { readonly ranks: number; readonly amount: number };
}

interface JoinedShow {
  /** Of its document. */
  readonly key: string;
  /** By the sandbox's clock. */
  readonly startedAtMs: number;
}

/** Opens a show that only waits for this player, joins it, and gives back once it has started. */
export async function startShow(
  page: Page,
  sandbox: Sandbox,
  { games, rounds = games.length, seconds, bots = 4, prize = { ranks: 1, amount: 1 } }: Show,
): Promise<JoinedShow> {
  const [gameRevealTimeInSeconds, playTimeInSeconds, leaderboardTimeInSeconds] = seconds;
  const { id } = await sandbox.control<{ id: string }>('openTwist', {
    bots,
    maxPlayers: bots + 1,
    minPlayersToStart: bots + 1,
    kickOffWaitTimeInSeconds: 1,
    entryFee: 11,
    gameIds: games,
    rounds: Array.from({ length: rounds }, () => ({
      gameRevealTimeInSeconds,
      playTimeInSeconds,
      leaderboardTimeInSeconds,
      rankRewardInfo: [{ minRank: 1, maxRank: prize.ranks, amount: prize.amount }],
    })),
  });
  await page.goto('/home/gameHome/quickTwistTournaments');
  await page.getByRole('button', { name: 'Join for ₹11', exact: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Join' }).click();
  const key = `twist/tournaments/${id}`;
  for (;;) {
    const { startsAt } = await sandbox.control<{ startsAt: string | null }>('readDocument', { key });
    if (startsAt) return { key, startedAtMs: Date.parse(startsAt) };
    await page.waitForTimeout(100);
  }
}
