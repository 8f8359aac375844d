import type { CheckedRow, PageName, ParamTexts } from './pages.ts';

/** A page and its parameters, as texts in an address. */
export interface Place {
  readonly name: PageName;
  readonly params: ParamTexts;
}

/** Parameters as texts, without those that are undefined. */
export const textsOf = (params: object = {}): ParamTexts =>
  Object.fromEntries(
    Object.entries(params).flatMap(([key, value]) => (value === undefined ? [] : [[key, String(value)]])),
  );

export type PageTable = ReturnType<typeof createPageTable>;

/** Finds the address of a page, and the page at an address. */
export function createPageTable(rows: Readonly<Record<PageName, CheckedRow>>) {
  const isPage = (name: string): name is PageName => Object.hasOwn(rows, name);
  const names = Object.keys(rows).filter(isPage);
  const rowOf = (name: PageName): CheckedRow => rows[name];

  /** The page's parents from the first on, and the page itself. */
  function chainOf(name: PageName): readonly PageName[] {
    const { parent } = rowOf(name);
    return parent ? [...chainOf(parent), name] : [name];
  }

  function pathOf(name: PageName): string {
    const { parent, path } = rowOf(name);
    return parent ? `${pathOf(parent)}/${path}` : path;
  }

  /** Follows names that stand for another page: "cashWallet" is home with its wallet open. */
  function resolve(place: Place): Place {
    const { leadsTo } = rowOf(place.name);
    if (!leadsTo) return place;
    const [name, params] = leadsTo;
    return resolve({ name, params });
  }

  /** "/home/tournament?id=42" */
  function addressOf({ name, params }: Place): string {
    const query = new URLSearchParams(params).toString();
    return pathOf(name) + (query && `?${query}`);
  }

  /** Undefined for an address that leads nowhere. */
  function placeAt(address: string): Place | undefined {
    const url = URL.parse(address, 'http://app');
    const path = url?.pathname.replace(/\/+$/, '');
    const name = names.find((candidate) => pathOf(candidate) === path);
    return url && name ? resolve({ name, params: Object.fromEntries(url.searchParams) }) : undefined;
  }

  return { names, isPage, rowOf, chainOf, resolve, addressOf, placeAt };
}
