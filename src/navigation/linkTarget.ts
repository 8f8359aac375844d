import type { PageTarget } from './openTarget.ts';
import type { ParamTexts } from './pages.ts';

/** Reads "a:1,d:4". Anything that is no pair is left out. */
function pairsOf(text: string | null): ParamTexts {
  const pieces = (text ?? '').split(',').map((piece) => piece.split(':'));
  return Object.fromEntries(pieces.filter((piece) => piece.length === 2));
}

/** Path and query. Older web views find no path in an address such as "tarvelin://open/tournament". */
const LINK = /^[\w+.-]+:\/\/[^/?#]*([^?#]*)\??([^#]*)/;

export interface LinkTarget extends PageTarget {
  readonly fields: ParamTexts;
}

/** The page that a link asks for: the first part of its path, on any host. */
export function linkTarget(link: string): LinkTarget {
  const [, path = '', search] = LINK.exec(link) ?? [];
  const page = path.split('/').find(Boolean) ?? '';
  const query = new URLSearchParams(search);
  const id = query.get('id');
  const privateCode = query.get('privateCode');
  // Invitations use the players' word for a contest.
  if (page === 'cashBattle' && id) {
    return { page: 'tournament', fields: { id, ...(privateCode && { privateCode }) } };
  }
  return {
    page,
    fields: { ...pairsOf(query.get('deep_link_sub2')), ...pairsOf(query.get('deep_link_sub1')) },
  };
}
