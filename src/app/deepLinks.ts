import type { TarvelinUser } from '../models/user.ts';
import { chainOf, isRouteName, type Place, rowOf, type Texts } from '../navigation/addresses.ts';
import { readParams } from '../navigation/readParams.ts';
import { ROUTE_NAMES, type RouteName } from '../navigation/routes.ts';
import { DeepLinkRoute } from './appData.ts';

/** "a:1,d:4". A piece that is no pair is left out. */
function pairsOf(text: string | null): Texts {
  const pieces = (text ?? '').split(',').map((piece) => piece.split(':'));
  return Object.fromEntries(pieces.filter((piece) => piece.length === 2));
}

/** What a link from outside asks for, or undefined when it names no page of ours. */
export function deepLinkRouteFromUri(link: string): DeepLinkRoute | undefined {
  const url = URL.parse(link);
  const route = url?.pathname.split('/').find(Boolean);
  if (!url || !route) return undefined;
  const id = url.searchParams.get('id');
  // Invitations call a contest by the name that it has among players.
  if (route === 'cashBattle' && id) return DeepLinkRoute({ route: 'tournament', queryParams: { id } });
  if (route === 'developer_menu' || !ROUTE_NAMES.some((name) => name === route)) return undefined;
  return DeepLinkRoute({
    route,
    params: pairsOf(url.searchParams.get('deep_link_sub1')),
    queryParams: pairsOf(url.searchParams.get('deep_link_sub2')),
  });
}

/** A link may be written by anybody: it opens a page of the staff only for those who see its entry. */
const staffPages: Partial<Record<RouteName, (user: TarvelinUser) => boolean>> = {
  twistAdmin: (user) => user.tags?.includes('twist_admin') ?? false,
  dogFoodLeaderboard: () => false,
  developer_menu: () => false,
};

/** The page to open. What the link says wrongly takes the page's own default; fails when that is not enough. */
export function placeOfLink({ route, params, queryParams }: DeepLinkRoute, user: TarvelinUser | null): Place {
  if (!isRouteName(route)) throw new Error('There is no such page any more');
  const isAllowed = chainOf(route).every((name) => !staffPages[name] || (user && staffPages[name](user)));
  if (!isAllowed) throw new Error('This page is not for everybody');
  if (rowOf(route).extra?.isNeeded) throw new Error('This page only opens from inside the app');
  const kinds = rowOf(route).params ?? {};
  const given = Object.entries({ ...queryParams, ...params }).filter(([key, text]) => {
    try {
      kinds[key]?.read(text);
      return true;
    } catch {
      return false;
    }
  });
  const place = { name: route, params: Object.fromEntries(given) };
  readParams(place);
  return place;
}
