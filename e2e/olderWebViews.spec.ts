/*
 * Opens an invitation in a page that has lost newer built-ins, and watches the contest's card fill
 * up. The page gets becomeOld as an init script, so it runs there before the app's own code and
 * can use nothing from outside its body. The link is set on the sandbox's phone before the app
 * opens, because it is the link that the app starts with.
 */
import { KABIR } from '../sandbox/accounts/players.ts';
import { expect, test } from './app.ts';

/** Takes away what the oldest web view lacks, and some of what came since and is easily used by mistake. */
function becomeOld() {
  // The last owner is the prototype that built-in iterators share, found two steps above an
  // array's iterator.
  const since111: [object, string[]][] = [
    [globalThis, ['Temporal', 'Iterator', 'scheduler']],
    [AbortSignal, ['any']],
    [URL, ['parse', 'canParse']],
    [URLSearchParams.prototype, ['size']],
    [Promise, ['withResolvers', 'try']],
    [Object, ['groupBy']],
    [Map, ['groupBy']],
    [Array, ['fromAsync']],
    [Set.prototype, ['union', 'intersection', 'difference', 'symmetricDifference', 'isSubsetOf']],
    [Object.getPrototypeOf(Object.getPrototypeOf([].values())), ['map', 'filter', 'toArray', 'some', 'find']],
  ];
  // Where a name is missing already, Reflect.deleteProperty does not throw, so the list may go
  // beyond what the browser has.
  for (const [owner, names] of since111) for (const name of names) Reflect.deleteProperty(owner, name);
  // Taken before the property is defined anew, or the new getter would call itself without end.
  const path = Object.getOwnPropertyDescriptor(URL.prototype, 'pathname')!.get!;
  Object.defineProperty(URL.prototype, 'pathname', {
    get(this: URL) {
      return this.protocol.startsWith('http') ? path.call(this) : `//${this.host}${path.call(this)}`;
    },
  });
}

test('on an old web view an invitation opens its contest, which is kept up to date', async ({
  page,
  sandbox,
  openAs,
}) => {
  await page.addInitScript(becomeOld);
  const contest = { contest: 'in 59 minutes', phone: KABIR };
  const { id } = await sandbox.control<{ id: string }>('setPlayer', contest);
  await sandbox.control('setPhone', { initialLink: `tarvelin://open/cashBattle?id=${id}` });
  await openAs(contest.phone);
  const card = page.getByRole('region', { name: 'Tournament', exact: true });
  await expect(card).toContainText(/1\d\/50/);
  await sandbox.control('addBots', { contest: id, count: 20 });
  // Twenty more players turn a count such as 12/50 into 32/50, on the card that is already open.
  await expect(card).toContainText(/3\d\/50/);
});
