import type { Reader } from '../container/ref.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { openUrl } from '../services/phone/openUrl.ts';
import { linkTarget } from './linkTarget.ts';
import { navigationProvider } from './navigation.ts';
import type { Arguments, PageName } from './pages.ts';
import { type PageTable, type Place, textsOf } from './pageTable.ts';
import { readParams } from './readParams.ts';

/** A page with its parameters, perhaps written outside of the app. */
export interface PageTarget {
  readonly page: string;
  readonly fields?: object | undefined;
  /** Objects in memory, which only the app itself can hand over. */
  readonly extra?: object | undefined;
}

/** Where a banner, a menu row, a notification or a link leads: to a page, or to a web address. */
export type Target = PageTarget | string;

/** `pageTarget('contestMode', { type: 'guaranteed' })`: the compiler checks the page and its parameters. */
export const pageTarget = <N extends PageName>(page: N, ...[fields, extra]: Arguments<N>): PageTarget => ({
  page,
  fields,
  extra,
});

/**
 * The page that a target names. Targets can come from outside, so only linkable pages open, and wrong parameters are
 * replaced by the page's defaults. Throws when the page cannot open.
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
 * Opens a target over the open pages. A page opens only once a player is signed in who may see it. Returns false when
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
