import type { Texts } from '../navigation/pages.ts';
import type { Place } from '../navigation/pageTable.ts';
import { readParams } from '../navigation/readParams.ts';
import { pages } from './allPages.ts';

/** "a:1,d:4". A piece that is no pair is left out. */
function pairsOf(text: string | null): Texts {
  const pieces = (text ?? '').split(',').map((piece) => piece.split(':'));
  return Object.fromEntries(pieces.filter((piece) => piece.length === 2));
}

/** Path and query. Older web views find no path in an address such as "tarvelin://open/tournament". */
const LINK = /^[\w+.-]+:\/\/[^/?#]*([^?#]*)\??([^#]*)/;

/**
 * The page that a link from outside asks for. Anybody can write one, so most pages do not open by it, and what it says
 * wrongly takes the page's own default. Fails when that is not enough.
 */
export function placeOfLink(link: string): Place | undefined {
  const [, path = '', search] = LINK.exec(link) ?? [];
  const name = path.split('/').find(Boolean) ?? '';
  const query = new URLSearchParams(search);
  const id = query.get('id');
  const privateCode = query.get('privateCode');
  // Invitations call a contest by the name that it has among players.
  if (name === 'cashBattle' && id) {
    return { name: 'tournament', params: { id, ...(privateCode && { privateCode }) } };
  }
  if (!pages.isPage(name) || !pages.rowOf(name).isLinkable) return undefined;
  const row = pages.rowOf(name);
  const given = { ...pairsOf(query.get('deep_link_sub2')), ...pairsOf(query.get('deep_link_sub1')) };
  const params = Object.fromEntries(
    Object.entries(given).filter(([key, text]) => {
      try {
        return row.params?.[key]?.read(text) !== undefined;
      } catch {
        return false;
      }
    }),
  );
  readParams(row, params);
  return pages.resolve({ name, params });
}
