/*
 * Describes the app's pages as plain data and derives from that table the types that callers and
 * screens work with. The table is checked with `satisfies`, which keeps the exact type of each
 * row, so the conditional types below can read the parameters and extra objects back out of it.
 * From one row come two views: what a caller must pass (`Arguments`) and what the screen receives
 * (`ReadParamsOf`, `ReadExtraOf`). Parameters belong to the address, while extra objects travel
 * beside it.
 */
import type { ReactNode } from 'react';
import type { CarouselDeal } from '../models/carousel.ts';
import type { CashBattle } from '../models/cashBattle.ts';
import type { Paise } from '../value/paise.ts';
import { flag, type Kind, needed, oneOf, oneOfOr, optional, text, wholeNumber } from './routeParams.ts';

/** Every name a screen was ever reported under; seven of them have no screen any more. */
export const ROUTE_NAMES = [
  'home',
  'otp',
  'set_username',
  'payload',
  'splash_widget',
  'tabs_unsupported',
  'network_error',
  'bad_network',
  'userLoadFailure',
  'app_to_old_network_error',
  'server_under_maintaince_network_error',
  'inventory',
  'settings',
  'cash_transactions',
  'kycPro',
  'developer_menu',
  'tournament',
  'cashWallet',
  'addCash',
  'withdrawal',
  'rewards',
  'dailyRewards',
  'bgmiStatus',
  'signIn',
  'referralCrowning',
  'downloadApp',
  'releaseNotes',
  'howToPlay',
  'dogFoodLeaderboard',
  'groupChat',
  'fingerPrintErrorScreen',
  'tournamentWonCrowningScreen',
  'contestTransparencyScreen',
  'contestMode',
  'leaveFeedback',
  'eloPointsUpdate',
  'createCustomContest',
  'joinCustomContest',
  'dailyRewardsCrowning',
  'gameHome',
  'megaTwistTournaments',
  'quickTwistTournaments',
  'practiceCenter',
  'tournamentType',
  'tournamentPage',
  'tryGame',
  'twistAdmin',
  'gamesAdminPage',
  'sideReveal',
] as const;

/** `contest`: landscape while the configuration turns contest pages. */
export type PageOrientation = 'portrait' | 'landscape' | 'contest';

/** The popups that have a name. They have no address; some turn the phone, the others take it as it is. */
export const POPUPS = {
  joinTwistContestPopup: 'landscape',
  joinContestPopup: 'contest',
  contestSharePopup: 'contest',
  howToPlayPopup: 'contest',
  howToWinAndPlayPopup: 'contest',
  fairPlayRestrictionPopup: 'contest',
  headsUpWarningPopup: undefined,
  reviewStatePopup: 'contest',
  softBanPopup: 'contest',
  transparencyReportPopup: 'landscape',
  userGameCancelledPopup: 'contest',
  leaveContestPopup: 'contest',
  stopGuardianInfo: undefined,
  skillCheckPopup: undefined,
  dozeriGameIntroFtuePopup: 'landscape',
  dozeriGameVotingExplainPopup: 'landscape',
  dozeriGameLeaderboardCrowningPopup: 'landscape',
  confirmationPopup: 'landscape',
  howToTwist: 'landscape',
} satisfies Record<string, PageOrientation | undefined>;

/**
 * The keys stay literal because POPUPS is checked with `satisfies` and not annotated as a Record,
 * which would widen them to string. A popup whose orientation is undefined still counts:
 * `skillCheckPopup` is a valid name.
 */
export type PopupName = keyof typeof POPUPS;

/**
 * `cashWallet`, `rewards` and `dailyRewards` lead to `home` with one of these values. The type of
 * `leadsTo` takes plain strings, so renaming a tab here raises no type error there; change both
 * together.
 */
export const HOME_TABS = ['home', 'wallet', 'dailyRewards', 'rewards'] as const;
const MY_CONTEST_TABS = ['live', 'upcoming', 'history', 'cancelledContests'] as const;
/**
 * `guaranteed` and `multiplier` are in CONTEST_MODES too, but the lists serve different
 * parameters: this one `contestSlotType` of `tournament`, the other `type` of `contestMode`. A
 * change to one does not reach the other.
 */
const CONTEST_SLOT_TYPES = [
  'defaultSlot',
  'highNoon',
  'happyHours',
  'peakTime',
  'midnightMadness',
  'guaranteed',
  'slashOnEntry',
  'highRoller',
  'mapBased',
  'multiplier',
] as const;
/**
 * `guaranteed` is also passed on its own beside this list in the `contestMode` row, so removing or
 * renaming it here means changing that row too.
 */
const CONTEST_MODES = ['guaranteed', 'head2head', 'mega', 'multiplier'] as const;
/**
 * Each value has a second address that leads to it: `megaTwistTournaments`,
 * `quickTwistTournaments` and `practiceCenter` write `mega`, `quick` and `practice` as plain
 * strings. Keep them in step with this list.
 */
const TWIST_TOURNAMENT_TYPES = ['mega', 'quick', 'practice'] as const;

/** Live objects that a caller hands to a screen beside the address. A reload loses them. */
interface Extra<T> {
  /**
   * Used at run time as well as by the types: `restore` in stack.ts reads `isNeeded` from a page's
   * row and stops before a page that had its objects, needs them and can no longer find them.
   */
  readonly isNeeded: boolean;
  /** Only for the compiler. */
  readonly type?: T;
}

/**
 * T exists only in the types; the value returned is just the flag. The return type spells out the
 * literal `true`, because with a plain boolean `NeedsExtra` would come out false and the extra
 * argument would become optional.
 */
const needs = <T extends object>(): Extra<T> & { readonly isNeeded: true } => ({ isNeeded: true });
/**
 * The counterpart for objects a screen can do without: callers may leave them out, and
 * `ReadExtraOf` adds undefined, so the screen has to handle their absence.
 */
const mayHave = <T extends object>(): Extra<T> & { readonly isNeeded: false } => ({ isNeeded: false });

/**
 * The shape that rows are checked against. In the table, the path of a row without a parent starts
 * with a slash and that of a child does not. Parents chain: `contestTransparencyScreen` lies over
 * `tournament`, which lies over `home`. `parent` is checked against ROUTE_NAMES, not against the
 * rows, so a name without a row, such as `inventory`, would still compile.
 */
export interface Row {
  /** Lies below the page; its path stands before this one's. */
  readonly parent?: (typeof ROUTE_NAMES)[number];
  /** `:name` is a parameter; all others stand in the query. */
  readonly path: string;
  /**
   * Keyed by parameter name. A `:name` in the path needs its entry here under the same name, as
   * `phoneNumber` has in the `otp` row. Each Kind carries two types, the one a caller gives and
   * the one the screen reads.
   */
  readonly params?: Readonly<Record<string, Kind<unknown, unknown>>>;
  /**
   * Left out when the page takes no live objects; its extra type is then undefined.
   */
  readonly extra?: Extra<object>;
  /** Another route that this name stands for. */
  readonly leadsTo?: readonly [name: string, params: Readonly<Record<string, string>>];
  /** Portrait unless said otherwise. */
  readonly orientation?: PageOrientation;
  /** How the page comes and goes; a `page` slides up unless said otherwise. */
  readonly transition?: 'page' | 'none' | 'fromRight' | 'side';
  /** One page whatever its parameters: they change, it stays. */
  readonly isOnePage?: boolean;
}

/** Every page of the app with its address and what it is given. */
export const routes = {
  splash_widget: { path: '/splashWidget', transition: 'none' },
  tabs_unsupported: { path: '/tabsUnsupported', transition: 'none' },
  signIn: { path: '/signInScreen', params: { referralCode: text(''), referrerUserName: text('') } },
  fingerPrintErrorScreen: {
    parent: 'signIn',
    path: 'fingerPrintErrorScreen',
    params: { message: text('Something went wrong, Please try again') },
  },
  otp: { parent: 'signIn', path: 'otpScreen/:phoneNumber', params: { phoneNumber: needed } },
  referralCrowning: { path: '/referralCrowning' },
  cashWallet: { path: '/cashWallet', leadsTo: ['home', { homeScreenTab: 'wallet' }] },
  rewards: { path: '/rewards', leadsTo: ['home', { homeScreenTab: 'rewards' }] },
  dailyRewards: { path: '/dailyRewards', leadsTo: ['home', { homeScreenTab: 'dailyRewards' }] },
  home: {
    path: '/home',
    params: {
      // "myContests" is the home tab, opened at the given list of contests.
      homeScreenTab: oneOfOr([...HOME_TABS, 'myContests'], 'home'),
      myContestScreenTab: oneOfOr(MY_CONTEST_TABS, undefined),
      showWelcomeAnimation: flag,
    },
    transition: 'none',
    isOnePage: true,
  },
  gameHome: {
    parent: 'home',
    path: 'gameHome',
    extra: mayHave<{ showWelcomeAnimation: boolean }>(),
    orientation: 'landscape',
    isOnePage: true,
  },
  sideReveal: {
    parent: 'gameHome',
    path: 'sideReveal',
    extra: needs<SidePanel>(),
    orientation: 'landscape',
    transition: 'side',
  },
  tournamentPage: {
    parent: 'gameHome',
    path: 'tournamentPage',
    params: { id: needed },
    orientation: 'landscape',
  },
  tournamentType: {
    parent: 'gameHome',
    path: 'tournamentType',
    params: { tournamentType: oneOf(TWIST_TOURNAMENT_TYPES) },
    orientation: 'landscape',
  },
  megaTwistTournaments: {
    parent: 'gameHome',
    path: 'megaTwistTournaments',
    leadsTo: ['tournamentType', { tournamentType: 'mega' }],
  },
  quickTwistTournaments: {
    parent: 'gameHome',
    path: 'quickTwistTournaments',
    leadsTo: ['tournamentType', { tournamentType: 'quick' }],
  },
  practiceCenter: {
    parent: 'gameHome',
    path: 'practiceCenter',
    leadsTo: ['tournamentType', { tournamentType: 'practice' }],
  },
  tryGame: {
    parent: 'gameHome',
    path: 'tryGamePage',
    params: { miniGameId: needed, difficulty: wholeNumber },
    orientation: 'landscape',
  },
  downloadApp: { parent: 'home', path: 'downloadApp' },
  releaseNotes: { parent: 'downloadApp', path: 'releaseNotes' },
  howToPlay: { parent: 'home', path: 'howToPlay', extra: needs<Readonly<Record<string, number | null>>>() },
  twistAdmin: { parent: 'home', path: 'twistAdmin' },
  gamesAdminPage: { parent: 'twistAdmin', path: 'twistAdmin' },
  dogFoodLeaderboard: { parent: 'home', path: 'dogFoodLeaderboard' },
  cash_transactions: {
    parent: 'home',
    path: 'cashTransactions',
    params: { homeScreenTab: optional, creatorTransaction: flag },
  },
  set_username: { parent: 'home', path: 'setUsername', params: { onboarding: flag } },
  addCash: {
    parent: 'home',
    path: 'addCash',
    extra: mayHave<{ carouselDeal?: CarouselDeal; prefillAmount?: Paise }>(),
  },
  withdrawal: { parent: 'home', path: 'withdrawal', extra: mayHave<{ creatorWithdrawal?: boolean }>() },
  kycPro: { parent: 'home', path: 'kycPro', params: { homeScreenTab: optional } },
  settings: { parent: 'home', path: 'settings', transition: 'fromRight' },
  contestMode: {
    parent: 'home',
    path: 'contestMode',
    params: { type: oneOfOr(CONTEST_MODES, 'guaranteed') },
  },
  tournament: {
    parent: 'home',
    path: 'tournament',
    params: {
      id: optional,
      configId: optional,
      fromDeepLink: flag,
      contestSlotType: oneOfOr(CONTEST_SLOT_TYPES, undefined),
    },
    extra: mayHave<{ contestRequestId?: string; justJoined?: boolean }>(),
    orientation: 'contest',
  },
  tournamentWonCrowningScreen: {
    parent: 'tournament',
    path: 'tournamentWonCrowningScreen',
    extra: needs<{ cashBattle: CashBattle }>(),
  },
  contestTransparencyScreen: {
    parent: 'tournament',
    path: 'contestTransparencyScreen',
    params: { id: needed },
    extra: needs<{
      /**
       * The row does not fix the shape of the `unknown` fields, so the screen must narrow them
       * before use, and a caller gets no type check on them.
       */
      cashBattleState: unknown;
      supportedMaps: string;
      cashBattleUser: unknown;
      currCashBattleUser: unknown;
      maxPrizePool: number;
      /**
       * Carries its time zone along with the instant, so the start can be shown in local time
       * without a further argument.
       */
      startAt: Temporal.ZonedDateTime;
    }>(),
    orientation: 'landscape',
  },
  createCustomContest: { parent: 'home', path: 'createCustomContest' },
  joinCustomContest: { parent: 'home', path: 'joinCustomContest' },
  dailyRewardsCrowning: {
    parent: 'home',
    path: 'dailyRewardsCrowning',
    extra: needs<{ dailyReward: unknown; skipAnimation?: boolean }>(),
  },
  bad_network: { path: '/badNetwork' },
  userLoadFailure: { path: '/userLoadFailure' },
  network_error: { path: '/networkErrorScreen' },
  payload: { path: '/payloadScreen', params: { payload: optional } },
  developer_menu: { path: '/developerMenu' },
} satisfies Partial<Record<(typeof ROUTE_NAMES)[number], Row>>;

/**
 * Annotating the table as a Record of Row would make all rows look alike here, and the types below
 * could no longer tell which parameters a page has.
 */
export type Routes = typeof routes;
/**
 * Narrower than ROUTE_NAMES: only names with a row are included, among them those that merely lead
 * to another route.
 */
export type RouteName = keyof Routes;

/** A panel that comes in from the side. Lengths in units of the 1080-wide design. */
interface SidePanel {
  /**
   * A React node cannot be written into an address, which is why the panel travels as an extra
   * object. `sideReveal` needs it and has no parameters.
   */
  readonly widget: ReactNode;
  readonly alignment?: readonly [x: number, y: number];
  /**
   * In design units: 540 is half the width of the design.
   */
  readonly width?: number;
  readonly aspectRatio?: number;
  readonly clip?: boolean;
  readonly showDecoration?: boolean;
  readonly gradient?: string;
  readonly backgroundColor?: string;
  readonly borderColor?: string;
  readonly borderRadius?: number;
}

/**
 * A row without `params` gives a type with no keys, not undefined, so `keyof` still works on it
 * and yields never. `ParamsOf` tests for exactly that, as with `settings`.
 */
type Kinds<N extends RouteName> = Routes[N] extends { readonly params: infer P } ? P : Record<never, never>;
/**
 * The caller's side of a Kind, its first type; `Read` takes the second, the screen's side.
 * Swapping the two would mix up `ParamsOf` and `ReadParamsOf`.
 */
type Given<K> = K extends Kind<infer G, unknown> ? G : never;
type Read<K> = K extends Kind<infer _, infer R> ? R : never;
/**
 * Maps each key to itself or to never, then indexes by all keys, which drops the nevers. A key
 * given as `string` stays; one given as `string | undefined` goes, as the caller may omit it.
 */
type NeededKeys<P> = { [K in keyof P]: undefined extends Given<P[K]> ? never : K }[keyof P];

/** What a caller hands over. */
type ParamsOf<N extends RouteName> = [keyof Kinds<N>] extends [never]
  ? Readonly<Record<string, never>>
  : { readonly [K in NeededKeys<Kinds<N>>]: Given<Kinds<N>[K]> } & {
      /**
       * These keys may be missing altogether, not just set to undefined. Together with the needed
       * keys above they cover each parameter exactly once.
       */
      readonly [K in Exclude<keyof Kinds<N>, NeededKeys<Kinds<N>>>]?: Given<Kinds<N>[K]>;
    };

/** What the screen gets. */
export type ReadParamsOf<N extends RouteName> = { readonly [K in keyof Kinds<N>]: Read<Kinds<N>[K]> };

/**
 * Recovers the T that was passed to `needs` or `mayHave` by inferring it from the phantom `type`
 * field of Extra. `sideReveal` gives SidePanel; `settings`, which has no `extra`, gives undefined.
 */
type Extras = {
  readonly [N in RouteName]: Routes[N] extends { readonly extra: Extra<infer E extends object> }
    ? E
    : undefined;
};
type ExtraOf<N extends RouteName> = Extras[N];

/**
 * False both for a row without `extra` and for one made with `mayHave`. When true, `Arguments`
 * makes both positions required, so a page without parameters still takes an empty object first:
 * `{}` and then the panel for `sideReveal`.
 */
type NeedsExtra<N extends RouteName> = Routes[N] extends { readonly extra: { readonly isNeeded: true } }
  ? true
  : false;

/** The live objects as the screen gets them: those it needs are always there. */
export type ReadExtraOf<N extends RouteName> =
  NeedsExtra<N> extends true ? ExtraOf<N> : ExtraOf<N> | undefined;

/** The arguments after the name; a wrong or missing one is an error while building. */
export type Arguments<N extends RouteName> =
  NeedsExtra<N> extends true
    ? [params: ParamsOf<N>, extra: ExtraOf<N>]
    : [NeededKeys<Kinds<N>>] extends [never]
      ? [params?: ParamsOf<N>, extra?: ExtraOf<N>]
      : [params: ParamsOf<N>, extra?: ExtraOf<N>];
