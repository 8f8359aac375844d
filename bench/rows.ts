/**
 * Holds the names, units and aims of the measurements, sorted by the title of the test that takes
 * them, and turns the word given to the bench into a pattern that picks tests. The Playwright
 * config uses that pattern as its grep, so the titles here must equal those in the bench files. A
 * test renamed in only one place would drop out of the default run or no longer be found by its
 * rows. Aims are plain text that nothing here compares with a result, and a row may go without
 * one.
 */
type Row = readonly [name: string, unit: string, aim?: string];

/** What players feel most, by the test that measures it. `npm run bench` measures this much unless told otherwise. */
const mostFelt: Readonly<Record<string, readonly Row[]>> = {
  'opening the app': [
    ['script before sign-in is usable', 'KB', '< 180 KB'],
    ['opening to a usable sign-in', 'ms', '< 1000 ms'],
  ],
  'first taps on home': [
    ['opening with a session to a usable home', 'ms', '< 1000 ms'],
    ['opening with a session to the first contest', 'ms', '< 2000 ms'],
    ['first tap on a fee to the drawer for joining', 'ms', '< 50 ms'],
    ['first tap on the menu', 'ms', '< 50 ms'],
    ['first tap on a tab', 'ms', '< 50 ms'],
    ['first tap on a contest to its page', 'ms', '< 50 ms'],
  ],
  'joining a show': [['answer of a join to the lobby', 'ms', '< 50 ms']],
  'rounds of a show': [
    ['turn to play to the first puzzle', 'ms', '< 100 ms'],
    ['touch to the next puzzle', 'ms', '< 35 ms'],
    ['end of a play to the table of 100 players', 'ms', '< 100 ms'],
  ],
  '5,000 players': [['dropped frames, 5,000 players flung', '%', '< 2 %']],
};

/**
 * Tests that run only when a word picks them or with "all". Moving an entry up into mostFelt adds
 * it to the default run. A test with several rows is picked as a whole, even if the word fits just
 * one of them.
 */
const others: Readonly<Record<string, readonly Row[]>> = {
  'adding cash': [
    ['opening the add-cash screen', 'ms', '< 100 ms'],
    ['tap on Pay to busy', 'ms', '< 50 ms'],
  ],
  'taking money out': [['tap on Withdraw to first key taken', 'ms', '< 100 ms']],
  'kinds of contests': [
    ['tap on a kind of contests to its page', 'ms', '< 50 ms'],
    ['a filter applied to 300 contests', 'ms', '< 50 ms'],
  ],
  'news of a contest': [['event of a contest to paint', 'ms', '< 50 ms']],
  '200 players': [['dropped frames, 200 players flung', '%', '< 2 %']],
  'making a tournament': [
    ['tap on "Create and earn" to its page', 'ms', '< 50 ms'],
    ["dropped frames, players' slider dragged", '%', '< 2 %'],
    ['dropped frames, wheel turned', '%', '< 2 %'],
  ],
  'reporting a player': [['tap on Report to the reasons', 'ms', '< 50 ms']],
  'a verdict': [['news of a disqualification among 200 players to paint', 'ms', '< 50 ms']],
  history: [
    ['opening the history', 'ms', '< 500 ms'],
    ['longest task while 2,000 rows are flung', 'ms', '< 50 ms'],
  ],
  'offers on home': [
    ['home moves after its first contest', '', '0'],
    ['dropped frames, home flung, offers turning', '%', '< 2 %'],
    ['tap on an offer to its page', 'ms', '< 50 ms'],
  ],
  'coming in by code or from the list': [
    ['a letter typed into the code field', 'ms', '< 50 ms'],
    ['tap on a tournament to its open row', 'ms', '< 50 ms'],
    ['dropped frames, 300 tournaments flung', '%', '< 2 %'],
  ],
  'the page of a host': [
    ["longest wait for a tap while a player arrives on the host's page", 'ms', '< 50 ms'],
  ],
  'pieces of the gallery': [
    ['tap to paint of a button', 'ms', '< 50 ms'],
    ['tap to open popup', 'ms', '< 50 ms'],
    ['dropped frames, 2,000 rows flung', '%', '< 2 %'],
  ],
  'reading answers': [['reading 60 contests and 200 players', 'ms', '< 16 ms']],
  'from page to page': [
    ['tap to a page whose code is there', 'ms', '< 50 ms'],
    ['tap on Back to the page below', 'ms', '< 50 ms'],
  ],
  'proof of points': [
    ['tap on a player to his page', 'ms', '< 50 ms'],
    ['next screenshot', 'ms', '< 50 ms'],
    ['dropped frames, 60 thumbnails flung', '%', '< 2 %'],
  ],
  'a table that changes': [['dropped frames while 20 of 100 players a second change places', '%', '< 2 %']],
  'a practice': [['tap on a practice card to the frame', 'ms', '< 50 ms']],
  'daily rewards': [
    ['opening Earn', 'ms', '< 50 ms'],
    ['tap on COLLECT to busy', 'ms', '< 50 ms'],
  ],
  contacts: [
    ['a letter into the search of 5,000 contacts', 'ms', '< 50 ms'],
    ['dropped frames, 5,000 contacts flung', '%', '< 2 %'],
  ],
  'puzzles of each game': [
    ['code of a game', 'KB', '< 15 KB'],
    ['touch to its next puzzle', 'ms', '< 35 ms'],
  ],
  'recalled colors': [['touch to its mark, recallColors', 'ms', '< 35 ms']],
  'sixty answers': [
    ['long tasks in a round of 60 answers', '', '0'],
    ['requests in it, but for points and documents', '', '0'],
  ],
  'cricket among a hundred players': [['dropped frames in cricket', '%', '< 2 %']],
  'memory of many rounds': [['memory that nine further rounds keep', 'KB', '< 1000 KB']],
  'reveals and prizes': [
    ['dropped frames while a game is revealed', '%', '< 2 %'],
    ['dropped frames while a prize is celebrated', '%', '< 2 %'],
  ],
  'a podium': [['dropped frames while the winners come', '%', '< 2 %']],
  'asking the server': [
    ['start to first API request', 'ms'],
    ['tap to request sent', 'ms', '< 50 ms'],
    ['left open after ten minutes', 'things'],
  ],
  'languages and sounds': [
    ['tap on a language to painted labels', 'ms', '< 100 ms'],
    ['tap on a button to its sound', 'ms', '< 50 ms'],
  ],
  'ways to play': [
    ['tap on a mode to its page', 'ms', '< 50 ms'],
    ['tap on a mode to its list', 'ms', '< 50 ms'],
    ["tap on a show's fee to the drawer", 'ms', '< 50 ms'],
  ],
  'a list of 40 shows': [['dropped frames of 40 shows while ten change', '%', '< 2 %']],
  'signing in': [['sixth digit to painted home', 'ms']],
  'weight of home': [
    ['longest task on the way to home', 'ms'],
    ['memory of home', 'MB'],
  ],
  'frames of the toys': [['dropped frames in a toy', '%', '< 2 %']],
  "a finger's move": [['touch to the frame that shows it', 'ms', '< 50 ms']],
  'code of the toys': [['code and pictures of a toy', 'KB', '< 20 KB']],
  'a minute of each toy': [
    ['long tasks in a minute', '', '0'],
    ['files asked for in it', '', '0'],
    ['memory that it keeps', 'KB', '< 1000 KB'],
  ],
};

/**
 * One table for looking up any row by its test. A title must stand in only one of the two lists:
 * if it stood in both, the rows from others would replace those from mostFelt.
 */
export const rowsOfTests = { ...mostFelt, ...others };

/** The tests to run for this word of `npm run bench`: a part of their file's name, of their title or of a row's name. */
export function testsFor(word: string): RegExp {
  // Has to come first. As an ordinary word, "all" would pick only the tests that have these
  // letters in a name.
  if (word === 'all') return /./;
  // An empty word is part of every name, so without this line it would pick every test. The
  // pattern joins the titles as alternatives, from "opening the app" to "5,000 players".
  if (!word) return RegExp(Object.keys(mostFelt).join('|'));
  // Collects the tests with at least one row whose name contains the word, in the same upper and
  // lower case. "COLLECT" finds "tap on COLLECT to busy" and so the title "daily rewards", while
  // "collect" finds nothing here.
  const titles = Object.entries(rowsOfTests)
    .filter(([, rows]) => rows.some(([name]) => name.includes(word)))
    .map(([title]) => title);
  // The word itself stays in the pattern, since Playwright matches grep against file name and
  // title together. "COLLECT" becomes /COLLECT|daily rewards/, and "settings" reaches
  // settings.bench.ts although no title contains it. Word and titles go in unescaped, so signs
  // such as brackets or a plus in them act as parts of a pattern.
  return RegExp([word, ...titles].join('|'));
}
