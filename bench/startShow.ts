import type { Page } from '@playwright/test';
import type { Sandbox } from '../e2e/app.ts';

interface Show {
  readonly games: readonly string[];
  /** As many as games unless said otherwise. */
  readonly rounds?: number;
  /** The lengths of each round's parts. */
  readonly seconds: readonly [reveal: number, play: number, table: number];
  readonly bots?: number;
  /** What each of the first players wins in every round, in rupees. The app lists no show with a round that pays nothing. */
  readonly prize?: { readonly ranks: number; readonly amount: number };
}

interface JoinedShow {
  /** The key of the show's document. */
  readonly key: string;
  /** By the sandbox's clock. */
  readonly startedAtMs: number;
}

/** Opens a show that lacks only this player, joins it and waits until it has started. */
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
