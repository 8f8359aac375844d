import { type RouteName, type Row, routes } from './routes.ts';

export type Texts = Readonly<Record<string, string>>;

/** A page and the texts of its parameters, as an address holds them. */
export interface Place {
  readonly name: RouteName;
  readonly params: Texts;
}

const rows: Readonly<Record<RouteName, Row>> = routes;

export const rowOf = (name: RouteName): Row => rows[name];

export const isRouteName = (name: string): name is RouteName => Object.hasOwn(routes, name);

/** The pages that lie below this one, and the page itself. */
export function chainOf(name: RouteName): readonly RouteName[] {
  const { parent } = rowOf(name);
  return parent && isRouteName(parent) ? [...chainOf(parent), name] : [name];
}

const segmentsOf = (name: RouteName) =>
  chainOf(name)
    .flatMap((part) => rowOf(part).path.split('/'))
    .filter(Boolean);

/** Whatever a caller hands over, as texts. What is undefined stays out. */
export const textsOf = (params: object = {}): Texts =>
  Object.fromEntries(
    Object.entries(params).flatMap(([key, value]) => (value === undefined ? [] : [[key, String(value)]])),
  );

/** Some names stand for another page: "cashWallet" is home with its wallet open. */
export function resolve(place: Place): Place {
  const { leadsTo } = rowOf(place.name);
  if (!leadsTo) return place;
  const [name, params] = leadsTo;
  if (!isRouteName(name)) throw new Error(`"${place.name}" leads to "${name}", which is no page`);
  return resolve({ name, params });
}

/** "/home/tournament?id=42". Fails when a part of the path is not given. */
export function addressOf({ name, params }: Place): string {
  const query = new URLSearchParams(params);
  const path = segmentsOf(name).map((segment) => {
    if (!segment.startsWith(':')) return segment;
    const key = segment.slice(1);
    const value = params[key];
    if (!value) throw new Error(`The page "${name}" needs "${key}"`);
    query.delete(key);
    return encodeURIComponent(value);
  });
  return `/${path.join('/')}${query.size > 0 ? `?${query}` : ''}`;
}

/** Undefined for an address that leads nowhere. */
export function placeAt(address: string): Place | undefined {
  const url = URL.parse(address, 'http://app');
  if (!url) return undefined;
  const given = url.pathname.split('/').filter(Boolean);
  for (const name of Object.keys(routes).filter(isRouteName)) {
    const params = match(segmentsOf(name), given);
    if (params) return resolve({ name, params: { ...Object.fromEntries(url.searchParams), ...params } });
  }
  return undefined;
}

function match(pattern: readonly string[], given: readonly string[]): Texts | undefined {
  if (pattern.length !== given.length) return undefined;
  const params: Record<string, string> = {};
  for (const [index, segment] of pattern.entries()) {
    const text = given[index] ?? '';
    if (segment.startsWith(':')) params[segment.slice(1)] = decoded(text);
    else if (segment !== text) return undefined;
  }
  return params;
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
