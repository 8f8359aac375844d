import type { Reader } from '../container/ref.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { openUrl } from '../services/phone/openUrl.ts';
import { linkTarget } from './linkTarget.ts';
import { navigationProvider } from './navigation.ts';
import type { Arguments, PageName } from './pages.ts';
import { type PageTable, type Place, textsOf } from './pageTable.ts';
import { readParams } from './readParams.ts';

/** A page with its fields, as somebody outside of the app may have written them down. */
export interface PageTarget {
  readonly page: string;
  readonly fields?: object | undefined;
  /** Live objects, which only the app itself has. */
  readonly extra?: object | undefined;
}

/** What a banner, a row of the menu, a notification or a link leads to: a page, or an address. */
export type Target = PageTarget | string;

/** `pageTarget('contestMode', { type: 'guaranteed' })`: the compiler knows the page and its fields. */
export const pageTarget = <N extends PageName>(page: N, ...[fields, extra]: Arguments<N>): PageTarget => ({
  page,
  fields,
  extra,
});

/**
 * The page that a target means. Anybody can write one, so most pages do not open by it, and what it says wrongly takes
 * the page's own default. Fails when that is not enough.
 */
export function placeOfTarget(pages: PageTable, { page, fields, extra }: PageTarget): Place {
  if (!pages.isPage(page)) throw new Error('There is no such page');
  const row = pages.rowOf(page);
  if (!row.isLinkable && !extra) throw new Error(`Only the app itself opens "${page}"`);
  const params = Object.fromEntries(
    Object.entries(textsOf(fields)).filter(([key, text]) => {
      try {
        return row.params?.[key]?.read(text) !== undefined;
      } catch {
        return false;
      }
    }),
  );
  readParams(row, params);
  return pages.resolve({ name: page, params });
}

const OWN_SCHEME = 'tarvelin:';

/**
 * Opens what a target leads to, over what is open. A page waits until there is a player who may see it. Gives false when
 * nothing has opened; a target that leads nowhere is reported.
 */
export async function openTarget(ref: Reader, target: Target): Promise<boolean> {
  try {
    if (typeof target !== 'string') return await ref.read(navigationProvider).open(target);
    if (!target.startsWith(OWN_SCHEME)) return await openUrl(ref, target);
    return await ref.read(navigationProvider).open(linkTarget(target));
  } catch (error) {
    reportFailure(ref, 'opening a target', error);
    return false;
  }
}
