import { ISHAAN, KABIR } from '../sandbox/accounts/players.ts';
import { test as app, expect, type Page } from './app.ts';
import { joinShow } from './player.ts';
import { secondPhone } from './secondPhone.ts';

/** No other show costs as much. */
export const FEE = 13;
export const LIST = '/home/gameHome/quickTwistTournaments';

/** How long the game is revealed and played, and its scores are shown, in seconds. */
export const round = (reveal: number, play: number, scores: number, amount = 0) => ({
  gameRevealTimeInSeconds: reveal,
  playTimeInSeconds: play,
  leaderboardTimeInSeconds: scores,
  // Nobody comes in at the 99th place, but a list only has shows that pay in every round.
  rankRewardInfo: [amount ? { minRank: 1, maxRank: 1, amount } : { minRank: 99, maxRank: 99, amount: 1 }],
});

interface Together {
  /** Opens a show that two players join. Gives its id and the other one's phone. */
  readonly playTogether: (terms: object) => Promise<{ id: string; other: Page }>;
}

export const test = app.extend<Together>({
  playTogether: ({ page, browser, sandbox, openAs }, use) =>
    use(async (terms) => {
      await sandbox.control('setBalances', { phone: ISHAAN, deposit: 100 });
      const { id } = await sandbox.control<{ id: string }>('openTwist', {
        entryFee: FEE,
        minPlayersToStart: 2,
        kickOffWaitTimeInSeconds: 3,
        ...terms,
      });
      const other = await secondPhone(browser, sandbox, ISHAAN);
      await openAs(KABIR, LIST);
      await other.goto(LIST);
      await joinShow(page, FEE);
      await expect(page.getByRole('paragraph').getByText('Waiting for 1 player')).toBeVisible();
      await joinShow(other, FEE);
      return { id, other };
    }),
});
