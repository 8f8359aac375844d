import type { ComponentType } from 'react';
import type { Orientation } from '../platform/orientation.ts';
import type { RemoteConfig } from '../services/config/config.ts';
import type { ParamKind } from './paramKinds.ts';
import type { TransitionName } from './transitions.ts';

/** Live objects that a caller hands to a screen beside the address. A reload loses them. */
interface Extra<T> {
  readonly isNeeded: boolean;
  /** Only for the compiler. */
  readonly type?: T;
}

export const needs = <T extends object>(): Extra<T> & { readonly isNeeded: true } => ({ isNeeded: true });
export const mayHave = <T extends object>(): Extra<T> & { readonly isNeeded: false } => ({ isNeeded: false });

/** Parameters as an address holds them. */
export type ParamTexts = Readonly<Record<string, string>>;

/** How the phone is held; a function where the configuration has a say. */
export type WantedOrientation = Orientation | ((config: RemoteConfig) => Orientation);

/** Beyond playing: who runs the house, who leads players, and who tries out the app itself. */
export type Role = 'staff' | 'lead' | 'tester';

/** One page of the app. */
export interface PageRow {
  /** Lies below the page; its path stands before this one's. */
  readonly parent?: string;
  readonly path: string;
  readonly params?: Readonly<Record<string, ParamKind<unknown, unknown>>>;
  readonly extra?: Extra<object>;
  /** Links from outside open it. Anybody can write one, so a page has to be meant for that. */
  readonly isLinkable?: boolean;
  /** Whoever lacks it is led home, also when it is taken away while the page is open. */
  readonly role?: Role;
  /** Another page that this name stands for. */
  readonly leadsTo?: readonly [name: string, params: ParamTexts];
  /** Portrait unless said otherwise. */
  readonly orientation?: WantedOrientation;
  /** How the page comes and goes; it slides up unless said otherwise. */
  readonly transition?: TransitionName;
  /** It is open once at most: other parameters change the open page. */
  readonly isOnePage?: boolean;
  /** With the same values of these parameters it is the same page. All count unless said otherwise. */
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
 * All pages with their types. The app's table joins in where it is put together, so calls are checked although
 * nothing here knows a feature.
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

/** What one row says of others can only be checked when all are there. */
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

/** The live objects as the screen gets them: those it needs are always there. */
export type ReadExtraOf<N extends PageName> =
  NeedsExtra<N> extends true ? ExtraOf<N> : ExtraOf<N> | undefined;

/** The arguments after the name; a wrong or missing one is an error while building. */
export type Arguments<N extends PageName> =
  NeedsExtra<N> extends true
    ? [params: ParamsOf<N>, extra: ExtraOf<N>]
    : [NeededKeys<Kinds<N>>] extends [never]
      ? [params?: ParamsOf<N>, extra?: ExtraOf<N>]
      : [params: ParamsOf<N>, extra?: ExtraOf<N>];
