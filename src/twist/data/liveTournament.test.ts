/*
 * Plays whole tournaments against the sandbox and checks that the player's points survive lost
 * answers, missing network and reloads. `openPage` signs in, starts the app and keeps the page's
 * providers listened to, and the tests then move the fake clock from phase to phase. A reload is a
 * new phone that is given the sandbox, store and preferences of the one before. The steps depend
 * on the time that has passed, so a changed wait shifts all that follow.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { rowOf } from '../rules/board.ts';
import { currentTournamentProvider } from './currentTournament.ts';
import { joinShowNotifierProvider } from './joinShow.ts';
import { pointsNotifierProvider } from './points.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

/** The page of a tournament, opened on a phone. */
async function openPage(phone: TestPhone, id: string) {
  await phone.signIn();
  const { container } = phone.start();
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  const key = { id };
  // Both providers are listened to until `close`, as an open page would do.
  const close = [currentTournamentProvider(key), pointsNotifierProvider(key)].map((provider) =>
    container.listen<unknown>(provider, () => {}),
  );
  const seen = () => container.read(currentTournamentProvider(key));
  return {
    seen,
    // Undefined outside the playing phase, so a number also proves that the game is on.
    score: () => {
      const state = seen();
      return state.kind === 'playingGame' ? state.score : undefined;
    },
    uploads: () => container.read(pointsNotifierProvider(key)),
    answer: (points: number) =>
      container.notifier(pointsNotifierProvider(key)).score(1, points, Date.now(), 1),
    async join() {
      const join = joinShowNotifierProvider({ configID: id });
      const release = container.listen(join, () => {});
      await container.notifier(join).join(undefined);
      release();
      return container.read(join);
    },
    close: () => {
      for (const stop of close) stop();
    },
  };
}

// The clock counts from the join: the reveal starts at 3 seconds, play at 8, the board at 38, and
// the board closes at 46.
test('a lost answer, ten seconds offline, a reload and seven seconds of errors cost no point, and what does not count is given up', async () => {
  const first = new TestPhone();
  const { sandbox, store, preferences } = first;
  await sandbox.handle(new Request('http://sandbox/sandbox/updates'));
  const { id } = (await sandbox.control('openTwist', {
    bots: 4,
    kickOffWaitTimeInSeconds: 3,
    gameIds: ['colorClash'],
    rounds: [{ gameRevealTimeInSeconds: 5, playTimeInSeconds: 30, leaderboardTimeInSeconds: 8 }],
  })) as { id: string };
  const page = await openPage(first, id);
  await sandbox.control('failNext', { operation: 'joinTwistTournament', takesEffect: true, cut: true });
  const joined = page.join();
  await pass(2500);
  expect(await joined).toEqual({ isJoining: false, joinedId: id });
  expect(page.seen().kind).toBe('waitingForPlayers');
  // This makes 3.5 seconds, just past the kick-off; five more reach 8.5 and the game.
  await pass(1000);
  expect(page.seen().kind).toBe('revealGame');
  await pass(5000);
  expect(page.score()).toBe(0);

  // The server counts this upload, but the phone never hears of it. Sending it again must not
  // count the point twice.
  await sandbox.control('failNext', { operation: 'updateTournamentScore', takesEffect: true, cut: true });
  page.answer(1);
  await pass(1000);
  page.answer(2);
  // The score has both answers, 1 + 2, though the first upload is unconfirmed.
  expect(page.score()).toBe(3);
  first.setNetwork(false);
  await pass(4000);
  first.setNetwork(true);
  await pass(500);
  // Half a second of network is enough to have everything confirmed; `sent` holds what still lacks
  // an answer.
  expect(page.uploads().sent).toEqual([]);
  first.setNetwork(false);
  await pass(500);
  // These 4 points are scored offline and are still unsent when the page closes, so the next phone
  // can know them from what was kept on the device alone.
  page.answer(4);
  await pass(5000);
  expect(page.score()).toBe(7);
  page.close();

  const second = new TestPhone({ sandbox, store, preferences });
  const reloaded = await openPage(second, id);
  await pass(500);
  expect(reloaded.score()).toBe(7);
  await sandbox.control('failNext', {
    operation: 'updateTournamentScore',
    error: 'Database is away',
    times: 99,
  });
  // Clears the record of requests, so that the count below starts with the errors.
  await sandbox.control('forgetRequests');
  // Four answers, 1.75 seconds apart, fill seven seconds and add 7 points to the 7 from before.
  for (const points of [2, 2, 2, 1]) {
    reloaded.answer(points);
    await pass(1750);
  }
  expect(reloaded.score()).toBe(14);
  // Three requests for four answers: failing uploads are spaced out and do not follow every tap.
  expect(await second.received('updateTournamentScore')).toHaveLength(3);
  await sandbox.control('stopFailing');
  await pass(3500);
  expect(reloaded.uploads()).toMatchObject({ sent: [], tooLate: [] });
  // About 30 seconds have passed, so play still runs. The 10 points are scored in time but cannot
  // leave the phone.
  second.setNetwork(false);
  reloaded.answer(10);
  await pass(9500);
  expect(reloaded.uploads().sent).toMatchObject([{ points: 10 }]);
  // At about 40 seconds the board is showing. It has the 14 points that reached the server, while
  // the 10 still wait.
  const scores = reloaded.seen();
  expect(scores.kind === 'showingScore' && rowOf(scores.results.rounds[0]?.rows, '1001')).toMatchObject({
    points: 14,
  });
  // The board is closed by then.
  await pass(6000);
  // At 46 seconds the round takes no more points, so the upload moves from `sent` to `tooLate` and
  // is not tried again.
  expect(reloaded.uploads()).toMatchObject({ sent: [], tooLate: [{ points: 10 }] });
  reloaded.close();
});

test('a look at another tournament does not have the first one deal the same puzzles again', async () => {
  const phone = new TestPhone();
  const { sandbox, store, preferences } = phone;
  const ids: string[] = [];
  for (let count = 0; count < 2; count++)
    ids.push(((await sandbox.control('openTwist')) as { id: string }).id);
  // Each tournament is opened on a new phone with the same storage and gets one answer, so the
  // second visit writes after the first.
  for (const id of ids) {
    const page = await openPage(new TestPhone({ sandbox, store, preferences }), id);
    page.answer(1);
    await pass(500);
    page.close();
  }
  const again = await openPage(new TestPhone({ sandbox, store, preferences }), ids[0]!);
  // The first tournament still knows that one puzzle of round 1 was shown. If the second visit had
  // replaced its record, the count would start anew and the same puzzle would come again.
  expect(again.uploads()).toMatchObject({ round: 1, puzzlesShown: 1 });
  again.close();
});
