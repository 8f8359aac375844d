/*
 * Describes the contest pages as rows of data for the navigation: the parent, the path, the
 * parameters with their kinds, and what is handed over besides. Each screen is imported inside
 * `load`, so its code is fetched only when that function is called.
 */
import { mayHave, needs, type PageRows, type WantedOrientation } from '../navigation/pages.ts';
import { isTrue, neededText, oneOfOr, optionalText } from '../navigation/paramKinds.ts';
import type { Contest } from './contest.ts';

const MODES = ['guaranteed', 'head2head', 'mega', 'multiplier'] as const;
const SLOT_TYPES = [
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
 * Takes the config as an argument, so the switch is read when the function is called, not when
 * this module is loaded.
 */
export const contestOrientation: WantedOrientation = (config) =>
  config.getBool('enable_contest_landscape_screen') ? 'landscape' : 'portrait';

/**
 * `satisfies` checks the rows against PageRows, while `as const` keeps the exact names and paths
 * in the type.
 */
export const contestPages = {
  contestMode: {
    parent: 'home',
    path: 'contestMode',
    isLinkable: true,
    params: { type: oneOfOr(MODES, 'guaranteed') },
    load: () => import('./modes/ContestModeScreen.tsx'),
  },
  tournament: {
    parent: 'home',
    path: 'tournament',
    isLinkable: true,
    params: {
      id: optionalText,
      configId: optionalText,
      /** Opens the door of a private tournament. */
      privateCode: optionalText,
      fromDeepLink: isTrue,
      /** The link has brought somebody who did not have the app yet. */
      isDeferredDeepLink: isTrue,
      contestSlotType: oneOfOr(SLOT_TYPES, undefined),
    },
    identifiedBy: ['id', 'configId'],
    extra: mayHave<{
      contestRequestId?: string;
      /**
       * Spares a player who has just joined from being taken home by `useContestPage` when the
       * contest is of another game.
       */
      justJoined?: boolean;
      /** As the list showed it from which the page was opened. */
      listed?: Contest;
    }>(),
    orientation: contestOrientation,
    load: () => import('./page/ContestScreen.tsx'),
  },
  contestTransparencyScreen: {
    parent: 'tournament',
    path: 'contestTransparencyScreen',
    params: { id: neededText, userID: neededText },
    orientation: 'landscape',
    load: () => import('./proof/ProofScreen.tsx'),
  },
  tournamentWonCrowningScreen: {
    parent: 'tournament',
    path: 'tournamentWonCrowningScreen',
    params: { id: neededText },
    extra: needs<{ contest: Contest }>(),
    // This page and `howToPlay` declare what they are handed with `needs`, whereas `tournament`
    // uses `mayHave` and optional fields, so its readers must cope with nothing being there.
    load: () => import('./won/TournamentWonScreen.tsx'),
  },
  howToPlay: {
    parent: 'home',
    path: 'howToPlay',
    extra: needs<Readonly<Record<string, number | null>>>(),
    load: () => import('./howToPlay/HowToPlayScreen.tsx'),
  },
} as const satisfies PageRows;
