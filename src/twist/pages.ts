import type { ReactNode } from 'react';
import { mayHave, needs, type PageRows } from '../navigation/pages.ts';
import { neededText, oneOf, wholeNumber } from '../navigation/paramKinds.ts';

const TOURNAMENT_TYPES = ['mega', 'quick', 'practice'] as const;

/** The stage stands still: its pages are there at once, and bring their boards in themselves. */
const ON_STAGE = { parent: 'gameHome', orientation: 'landscape', transition: 'none' } as const;

/** A panel that comes in from the side. Lengths in `--px`. */
interface SidePanel {
  readonly widget: ReactNode;
  readonly alignment?: readonly [x: number, y: number];
  readonly width?: number;
  readonly aspectRatio?: number;
  readonly clip?: boolean;
  readonly showDecoration?: boolean;
  readonly gradient?: string;
  readonly backgroundColor?: string;
  readonly borderColor?: string;
  readonly borderRadius?: number;
  /** It closes by itself then. */
  readonly until?: AbortSignal | undefined;
}

/**
 * Twist: live shows, in which all players play the same mini-game at the same time, round by round. Players and the
 * server call a show a tournament.
 */
export const twistPages = {
  gameHome: {
    parent: 'home',
    path: 'gameHome',
    isLinkable: true,
    extra: mayHave<{ showWelcomeAnimation: boolean }>(),
    orientation: 'landscape',
    isOnePage: true,
    load: () => import('./home/GameHome.tsx'),
  },
  sideReveal: {
    parent: 'gameHome',
    path: 'sideReveal',
    extra: needs<SidePanel>(),
    orientation: 'landscape',
    transition: 'side',
    load: () => import('./SideReveal.tsx'),
  },
  tournamentPage: {
    ...ON_STAGE,
    path: 'tournamentPage',
    isLinkable: true,
    params: { id: neededText },
    load: () => import('./page/TournamentPage.tsx'),
  },
  tournamentType: {
    ...ON_STAGE,
    path: 'tournamentType',
    isLinkable: true,
    params: { tournamentType: oneOf(TOURNAMENT_TYPES) },
    isOnePage: true,
    load: () => import('./lists/TournamentTypePage.tsx'),
  },
  megaTwistTournaments: {
    parent: 'gameHome',
    path: 'megaTwistTournaments',
    isLinkable: true,
    leadsTo: ['tournamentType', { tournamentType: 'mega' }],
  },
  quickTwistTournaments: {
    parent: 'gameHome',
    path: 'quickTwistTournaments',
    isLinkable: true,
    leadsTo: ['tournamentType', { tournamentType: 'quick' }],
  },
  practiceCenter: {
    parent: 'gameHome',
    path: 'practiceCenter',
    isLinkable: true,
    leadsTo: ['tournamentType', { tournamentType: 'practice' }],
  },
  tryGame: {
    ...ON_STAGE,
    path: 'tryGamePage',
    isLinkable: true,
    params: { miniGameId: neededText, difficulty: wholeNumber },
    load: () => import('./practice/TryGamePage.tsx'),
  },
} as const satisfies PageRows;
