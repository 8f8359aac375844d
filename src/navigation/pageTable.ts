import type { CheckedRow, PageName, Texts } from './pages.ts';

/** A page and the texts of its parameters, as an address holds them. */
export interface Place {
  readonly name: PageName;
  readonly params: Texts;
}

/** Whatever a caller hands over, as texts. What is undefined stays out. */
export const textsOf = (params: object = {}): Texts =>
  Object.fromEntries(
    Object.entries(params).flatMap(([key, value]) => (value === undefined ? [] : [[key, String(value)]])),
  );

export type PageTable = ReturnType<typeof createPageTable>;

/** Finds the address of a page, and the page at an address. */
export function createPageTable(rows: Readonly<Record<PageName, CheckedRow>>) {
  const isPage = (name: string): name is PageName => Object.hasOwn(rows, name);
  const names = Object.keys(rows).filter(isPage);
  const rowOf = (name: PageName): CheckedRow => rows[name];

  /** The pages that lie below this one, and the page itself. */
  function chainOf(name: PageName): readonly PageName[] {
    const { parent } = rowOf(name);
    return parent ? [...chainOf(parent), name] : [name];
  }

  const segmentsOf = (name: PageName) =>
    chainOf(name)
      .flatMap((part) => rowOf(part).path.split('/'))
      .filter(Boolean);

  /** Some names stand for another page: "cashWallet" is home with its wallet open. */
  function resolve(place: Place): Place {
    const { leadsTo } = rowOf(place.name);
    if (!leadsTo) return place;
    const [name, params] = leadsTo;
    return resolve({ name, params });
  }

  /** "/home/tournament?id=42". Fails when a part of the path is not given. */
  function addressOf({ name, params }: Place): string {
    const query = new URLSearchParams(params);
    const path = segmentsOf(name).map((segment) => {
      if (!segment.startsWith(':')) return segment;
      const key = segment.slice(1);
      const value = params[key];
      if (!value) throw new Error(`The page "${name}" needs "${key}"`);
      query.delete(key);
      return encodeURIComponent(value);
    });
    const rest = query.toString();
    return `/${path.join('/')}${rest && `?${rest}`}`;
  }

  /** Undefined for an address that leads nowhere. */
  function placeAt(address: string): Place | undefined {
    const url = URL.parse(address, 'http://app');
    if (!url) return undefined;
    const given = url.pathname.split('/').filter(Boolean);
    for (const name of names) {
      const params = match(segmentsOf(name), given);
      if (params) return resolve({ name, params: { ...Object.fromEntries(url.searchParams), ...params } });
    }
    return undefined;
  }

  return { names, isPage, rowOf, chainOf, resolve, addressOf, placeAt };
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
