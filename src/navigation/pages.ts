import type { ComponentType } from 'react';
import type { Orientation } from '../platform/orientation.ts';
import type { RemoteConfig } from '../services/config/config.ts';
import type { ParamKind } from './paramKinds.ts';
import type { TransitionName } from './transitions.ts';

/** Objects that a caller hands to a screen in memory, beside the address. A reload loses them. */
interface Extra<T> {
  readonly isNeeded: boolean;
  /** Only for the compiler. */
  readonly type?: T;
}

export const needs = <T extends object>(): Extra<T> & { readonly isNeeded: true } => ({ isNeeded: true });
export const mayHave = <T extends object>(): Extra<T> & { readonly isNeeded: false } => ({ isNeeded: false });

/** Parameters as texts, as in an address. */
export type ParamTexts = Readonly<Record<string, string>>;

/** A function where it depends on the configuration. */
export type WantedOrientation = Orientation | ((config: RemoteConfig) => Orientation);

/** Beyond playing: employees, leaders of players, and testers of the app. */
export type Role = 'staff' | 'lead' | 'tester';

/** One page of the app. */
export interface PageRow {
  /** The page below this one. Its path comes first in the address. */
  readonly parent?: string;
  readonly path: string;
  readonly params?: Readonly<Record<string, ParamKind<unknown, unknown>>>;
  readonly extra?: Extra<object>;
  /** Links from outside can open it. Anybody can write such a link, so set it only for pages that are safe to open. */
  readonly isLinkable?: boolean;
  /** Players without this role are sent to home, also when they lose it while the page is open. */
  readonly role?: Role;
  /** This name opens another page. */
  readonly leadsTo?: readonly [name: string, params: ParamTexts];
  /** Portrait by default. */
  readonly orientation?: WantedOrientation;
  /** How the page is animated. It slides up by default. */
  readonly transition?: TransitionName;
  /** At most one is open. Other parameters change the open page. */
  readonly isOnePage?: boolean;
  /** The parameters by which an open page is recognised. All of them by default. */
  readonly identifiedBy?: readonly string[];
  /** The parameters that Back leads to before it closes the page. */
  readonly back?: (params: ParamTexts) => ParamTexts | undefined;
  /**
   * The screen, a piece of code of its own. The pages without it come with the first script.
   * `unknown`, because the screen's own type hangs on this table; `createPageTable` asks for a `ScreenCode`.
   */
  readonly load?: () => Promise<{ readonly default: unknown }>;
}

/** What a feature's `pages.ts` is held to: `export const walletPages = { … } as const satisfies PageRows`. */
export type PageRows = Readonly<Record<string, PageRow>>;

/**
 * All pages with their types. The app's table of pages fills it in, so that calls are checked although nothing here
 * imports a feature.
 */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled from outside.
export interface Pages {}
export type PageName = keyof Pages;

/** What the file of a screen exports. */
export interface ScreenCode {
  readonly default: ComponentType;
  /** What the page begins with. Pages that lead to it have these decoded before they are needed. */
  readonly firstPictures?: readonly string[];
}

/** A row that names other pages, which can be checked only when all pages are known. */
export interface CheckedRow extends PageRow {
  readonly parent?: PageName;
  readonly leadsTo?: readonly [name: PageName, params: ParamTexts];
  readonly load?: () => Promise<ScreenCode>;
}

type Kinds<N extends PageName> = Pages[N] extends { readonly params: infer P } ? P : Record<never, never>;
type Given<K> = K extends ParamKind<infer G, unknown> ? G : never;
type Read<K> = K extends ParamKind<infer _, infer R> ? R : never;
type NeededKeys<P> = { [K in keyof P]: undefined extends Given<P[K]> ? never : K }[keyof P];

/** What a caller hands over. */
type ParamsOf<N extends PageName> = [keyof Kinds<N>] extends [never]
  ? Readonly<Record<string, never>>
  : { readonly [K in NeededKeys<Kinds<N>>]: Given<Kinds<N>[K]> } & {
      readonly [K in Exclude<keyof Kinds<N>, NeededKeys<Kinds<N>>>]?: Given<Kinds<N>[K]>;
    };

/** What the screen gets. */
export type ReadParamsOf<N extends PageName> = { readonly [K in keyof Kinds<N>]: Read<Kinds<N>[K]> };

type ExtraOf<N extends PageName> = Pages[N] extends { readonly extra: Extra<infer E extends object> }
  ? E
  : undefined;

type NeedsExtra<N extends PageName> = Pages[N] extends { readonly extra: { readonly isNeeded: true } }
  ? true
  : false;

/** The objects in memory as the screen gets them. Those that it needs are always there. */
export type ReadExtraOf<N extends PageName> =
  NeedsExtra<N> extends true ? ExtraOf<N> : ExtraOf<N> | undefined;

/** The arguments after the name; a wrong or missing one is an error while building. */
export type Arguments<N extends PageName> =
  NeedsExtra<N> extends true
    ? [params: ParamsOf<N>, extra: ExtraOf<N>]
    : [NeededKeys<Kinds<N>>] extends [never]
      ? [params?: ParamsOf<N>, extra?: ExtraOf<N>]
      : [params: ParamsOf<N>, extra?: ExtraOf<N>];
