/*
 * Looks for English in a paid show that runs in Hindi, and for answers too wide for their keys.
 * The first part makes a test for each group of games, opens a show with bots and moves the
 * sandbox's time on from the lobby to the podium, scanning the page at each stage. The second
 * needs no show: it puts the words of three translations into a key of the gallery and measures
 * them.
 */
import english from '../assets/translations/en-US.json' with { type: 'json' };
import hindi from '../assets/translations/hi-IN.json' with { type: 'json' };
import hinglish from '../assets/translations/hi-US.json' with { type: 'json' };
import { KABIR } from '../sandbox/accounts/players.ts';
import { botNames } from '../sandbox/contests/bots.ts';
import { catalogue, twistGames } from '../src/games/catalogue.ts';
import { expect, test } from './app.ts';
import { enlargeText, findEnglish } from './faults.ts';
import { moveShow } from './moveShow.ts';
import { key } from './player.ts';
import { FEE, LIST, round } from './playTogether.ts';
import { keysInSight } from './puzzles.ts';

test.use({ viewport: { width: 640, height: 360 }, contextOptions: { reducedMotion: 'reduce' } });

const HINDI = JSON.stringify(JSON.stringify({ langCode: 'hi', countryCode: 'IN' }));
/**
 * findEnglish gives single words, so the games' names are split at their spaces; a bot's name is
 * compared whole.
 */
const NAMES = [...botNames, ...twistGames.flatMap((game) => catalogue[game].displayName.split(' '))];
const REVEAL_S = 10;
/**
 * The step from the start of one round to the next. For the second game, where place is 1, the
 * show is moved to 110 s for play, 170 s for the scores and 200 s for what follows.
 */
const ROUND_S = 100;

for (const games of [
  ['colorClash', 'numberFinder', 'sameOrNot', 'wrongMath'],
  ['findTheFraud', 'cubyCounty', 'whatTheColor'],
  ['pikPick', 'recallColors', 'cricketShot'],
])
  test(`a paid show has no English word in Hindi: ${games.join(', ')}`, async ({ page, sandbox, openAs }) => {
    const look = async (name: string) => {
      // Reports of cut text pass through this filter too, but as they begin with 'cut off:' a bare
      // name does not match them, and they still fail the poll.
      const find = async () =>
        (await findEnglish(page)).filter((word) => !NAMES.includes(word) && word !== 'x');
      await expect.poll(find, name).toEqual([]);
    };
    const { id } = await sandbox.control<{ id: string }>('openTwist', {
      entryFee: FEE,
      bots: 4,
      kickOffWaitTimeInSeconds: 30,
      gameIds: games,
      rounds: games.map(() => round(REVEAL_S, 60, 30, 40)),
    });
    await page.addInitScript((locale) => localStorage.setItem('preference currentLocale', locale), HINDI);
    await openAs(KABIR, LIST);
    await key(page, `₹${FEE} में जुड़ें`).click();
    await look('the fee');
    await key(page.getByRole('dialog'), /जुड़ें/).click();
    await expect(key(page, 'छोड़ दें')).toBeVisible();
    await look('the lobby');
    // As long as kickOffWaitTimeInSeconds above, so the wait in the lobby is used up at once.
    await sandbox.control('moveClock', { seconds: 30 });
    for (const [place, game] of games.entries()) {
      const task = page.getByText(hindi.games.tasks[game as keyof typeof hindi.games.tasks]);
      await expect(task).toBeVisible();
      await look(`what ${game} asks for`);
      await moveShow(sandbox, id, place * ROUND_S + REVEAL_S);
      await expect(page.getByLabel(/^स्कोर: /)).toBeVisible();
      await look(game);
      await moveShow(sandbox, id, place * ROUND_S + REVEAL_S + 60);
      await expect(page.locator('li[aria-current]')).toBeVisible();
      await look(`the scores of ${game}`);
      await expect(page.getByRole('status').getByRole('heading')).toBeVisible();
      await look(`the film after ${game}`);
      await moveShow(sandbox, id, (place + 1) * ROUND_S);
    }
    await expect(key(page, 'फिर से खेलें')).toBeVisible();
    await look('the podium');
  });

test('every answer fits its key in large letters, in each language', async ({ page, address }) => {
  for (const [game, wordsOf] of [
    ['pikPick', ({ games }: typeof english) => Object.values(games.photos)],
    ['colorClash', ({ games }: typeof english) => Object.values(games.colours)],
    ['sameOrNot', ({ games }: typeof english) => [games.same, games.different]],
    ['wrongMath', ({ kit }: typeof english) => [kit.yes, kit.no]],
    ['cricketShot', ({ games }: typeof english) => [games.swing]],
  ] as const) {
    await page.goto(`${address}/gallery.html?frame=one&piece=GameRound&state=${game} 4`);
    await keysInSight(page).first().waitFor();
    await enlargeText(page, 1.3);
    const tooLong = await keysInSight(page)
      .first()
      .evaluate(async (key, words) => {
        // A web font is fetched only when text needs it. Without this load, the Hindi words could
        // be measured in a fallback face with other widths.
        await document.fonts.load('800 20px Devanagari', 'हाँ');
        const face = key.firstElementChild!;
        return words.filter((word) => {
          const text = document.createElement('span');
          // One Latin letter makes it 'en', so the script of the word decides and not the
          // translation it comes from.
          text.lang = /[a-z]/i.test(word) ? 'en' : 'hi';
          text.textContent = word;
          face.replaceChildren(text);
          // Reading offsetWidth forces a layout, so each word is measured in the key right after
          // it has replaced the one before.
          return text.offsetWidth > face.clientWidth;
        });
      }, [english, hindi, hinglish].flatMap(wordsOf));
    expect(tooLong, game).toEqual([]);
  }
});
