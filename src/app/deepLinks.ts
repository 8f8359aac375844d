import type { TarvelinUser } from '../models/user.ts';
import type { PageName, Texts } from '../navigation/pages.ts';
import type { Place } from '../navigation/pageTable.ts';
import { readParams } from '../navigation/readParams.ts';
import { pages } from './allPages.ts';
import { DeepLinkRoute } from './appData.ts';

/** "a:1,d:4". A piece that is no pair is left out. */
function pairsOf(text: string | null): Texts {
  const pieces = (text ?? '').split(',').map((piece) => piece.split(':'));
  return Object.fromEntries(pieces.filter((piece) => piece.length === 2));
}

/** Old links still name these. Opening one fails, and the failure is reported. */
const FORMER_PAGES = [
  'app_to_old_network_error',
  'server_under_maintaince_network_error',
  'inventory',
  'bgmiStatus',
  'groupChat',
  'leaveFeedback',
  'eloPointsUpdate',
];

/** Path and query. Older web views find no path in an address such as "tarvelin://open/tournament". */
const LINK = /^[\w+.-]+:\/\/[^/?#]*([^?#]*)\??([^#]*)/;

/** What a link from outside asks for, or undefined when it names no page of ours. */
export function deepLinkRouteFromUri(link: string): DeepLinkRoute | undefined {
  const [, path = '', search] = LINK.exec(link) ?? [];
  const route = path.split('/').find(Boolean);
  if (!route) return undefined;
  const query = new URLSearchParams(search);
  const id = query.get('id');
  // Invitations call a contest by the name that it has among players.
  if (route === 'cashBattle' && id) return DeepLinkRoute({ route: 'tournament', queryParams: { id } });
  if (route === 'developer_menu' || !(pages.isPage(route) || FORMER_PAGES.includes(route))) return undefined;
  return DeepLinkRoute({
    route,
    params: pairsOf(query.get('deep_link_sub1')),
    queryParams: pairsOf(query.get('deep_link_sub2')),
  });
}

/** A link may be written by anybody: it opens these pages only for those who see their entry in the app. */
const allowedFor: Partial<Record<PageName, (user: TarvelinUser) => boolean>> = {
  twistAdmin: (user) => user.tags?.includes('twist_admin') ?? false,
  dogFoodLeaderboard: () => false,
  developer_menu: () => false,
};

/** The page to open. What the link says wrongly takes the page's own default; fails when that is not enough. */
export function placeOfLink({ route, params, queryParams }: DeepLinkRoute, user: TarvelinUser | null): Place {
  if (!pages.isPage(route)) throw new Error('There is no such page any more');
  const isAllowed = pages
    .chainOf(route)
    .every((name) => !allowedFor[name] || (user && allowedFor[name](user)));
  if (!isAllowed) throw new Error('This page is not for everybody');
  const row = pages.rowOf(route);
  if (row.extra?.isNeeded) throw new Error('This page only opens from inside the app');
  const kinds = row.params ?? {};
  const given = Object.entries({ ...queryParams, ...params }).filter(([key, text]) => {
    try {
      kinds[key]?.read(text);
      return true;
    } catch {
      return false;
    }
  });
  const texts = Object.fromEntries(given);
  readParams(row, texts);
  return { name: route, params: texts };
}
