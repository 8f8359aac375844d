import { enumeration, type MemberOf } from '../models/kit/enumeration.ts';
import type { SoundEvent } from '../services/sound/soundFiles.ts';
import { createDice } from './rules/dice.ts';

/** The kind of skill that a game asks for. */
export type GameCategory = MemberOf<typeof GameCategory>;
export const GameCategory = enumeration('GameCategory', {
  balance: 'balance',
  colors: 'colors',
  counting: 'counting',
  cricket: 'cricket',
  gyro: 'gyro',
  images: 'images',
  math: 'math',
  memory: 'memory',
  numbers: 'numbers',
  reaction: 'reaction',
  sports: 'sports',
  visual: 'visual',
});

interface GameRow {
  readonly displayName: string;
  /** As marked-up text: what stands between colons is a tile. */
  readonly title: string;
  readonly lightColor: `#${string}`;
  readonly darkColor: `#${string}`;
  readonly categories: readonly GameCategory[];
  /** A run of right answers ends when the next answer takes longer. */
  readonly answerTimeMs: number;
  /** Only staff can play it; live tournaments leave it out. */
  readonly isForStaff?: boolean;
  /** In units of the 1080-wide design. */
  readonly titleWidth: number;
  /** The colours of the title's tiles, in turn. */
  readonly titlePalette?: readonly `#${string}`[];
  /** `short` is the beginning of `long`. */
  readonly jingle?: { readonly short: SoundEvent; readonly long: SoundEvent };
}

/**
 * A new game is
 * - a row here, its task in "games.tasks" of the three files of texts, and a line in gameCode.ts;
 * - a folder with its rules and its view, named like its key;
 * - a cover in art/hand/covers.mjs with its scene in art/hand/games/, and what is seen while playing in art/games/.
 *   Format them, then run `npm run art`, which renders them and lists the cover in ui/pictures/pictures.ts;
 * - how quickly it can be played, in sandbox/twist/pace.ts, and how a journey plays it, in e2e/puzzles.ts.
 */
const rows = {
  colorClash: {
    displayName: 'Vovaz Ozire',
    title: ':C::O::L::O::R: :C::L::A::S::H:',
    lightColor: '#ffcaa6',
    darkColor: '#a57b5e',
    categories: ['colors', 'visual'],
    answerTimeMs: 2500,
    titleWidth: 400,
    titlePalette: [
      '#4caf50',
      '#2196f3',
      '#3f51b5',
      '#9c27b0',
      '#3f51b5',
      '#2196f3',
      '#4caf50',
      '#ffeb3b',
      '#ff9800',
      '#f44336',
    ],
    jingle: { short: 'colorClashMini', long: 'colorClashBig' },
  },
  numberFinder: {
    displayName: 'Number Finder',
    title: 'NUMBER FINDER',
    lightColor: '#e97c7e',
    darkColor: '#a53c4c',
    categories: ['numbers', 'colors', 'visual'],
    answerTimeMs: 2500,
    titleWidth: 400,
    jingle: { short: 'numberFinderMini', long: 'numberFinderBig' },
  },
  sameOrNot: {
    displayName: 'Same or Not',
    title: 'SAME OR NOT',
    lightColor: '#f2cb81',
    darkColor: '#b38f4d',
    categories: ['visual', 'images', 'memory'],
    answerTimeMs: 2500,
    titleWidth: 200,
    jingle: { short: 'sameOrNotMini', long: 'sameOrNotBig' },
  },
  wrongMath: {
    displayName: 'Zorad Iviv',
    title: 'ZORAD IVIV',
    lightColor: '#6fb99d',
    darkColor: '#308663',
    categories: ['math', 'numbers'],
    answerTimeMs: 2500,
    titleWidth: 200,
    jingle: { short: 'chillMathMini', long: 'chillMathBig' },
  },
  findTheFraud: {
    displayName: 'Vade Vur Avevi',
    title: 'VADE VUR AVEVI',
    lightColor: '#79c8f5',
    darkColor: '#2e7ba4',
    categories: ['images', 'visual', 'memory'],
    answerTimeMs: 3000,
    titleWidth: 220,
    jingle: { short: 'findTheFraudMini', long: 'findTheFraudBig' },
  },
  cubyCounty: {
    displayName: 'Dorod Avizez',
    title: 'DOROD AVIZEZ',
    lightColor: '#f595da',
    darkColor: '#963d7f',
    categories: ['counting', 'images', 'visual'],
    answerTimeMs: 6000,
    titleWidth: 400,
    jingle: { short: 'cubeyCountyMini', long: 'cubeyCountBig' },
  },
  whatTheColor: {
    displayName: 'Ravu Ruz Arodi',
    title: 'WHAT THE C:O:L:O:R',
    lightColor: '#dfc3ff',
    darkColor: '#9360b4',
    categories: ['colors', 'visual'],
    answerTimeMs: 2500,
    titleWidth: 230,
    titlePalette: ['#e98378', '#ee7ac2'],
    jingle: { short: 'whatTheColorMini', long: 'whatTheColorBig' },
  },
  pikPick: {
    displayName: 'Rav Uvaz',
    title: 'RAV UVAZ',
    lightColor: '#95b0f5',
    darkColor: '#516391',
    categories: ['images', 'visual'],
    answerTimeMs: 2500,
    titleWidth: 200,
    jingle: { short: 'pikPickMini', long: 'pikPickBig' },
  },
  recallColors: {
    displayName: 'Dovad Adadod',
    title: 'DOVAD ADADOD',
    lightColor: '#815ccd',
    darkColor: '#4f3681',
    categories: ['colors', 'visual', 'memory'],
    answerTimeMs: 2500,
    titleWidth: 400,
    jingle: { short: 'colorChaserMini', long: 'colorChaserBig' },
  },
  circleShot: {
    displayName: 'Ridero Viv',
    title: 'RIDERO VIV',
    lightColor: '#ffa163',
    darkColor: '#9a5e37',
    categories: ['gyro', 'balance'],
    answerTimeMs: 2500,
    isForStaff: true,
    titleWidth: 400,
  },
  cricketShot: {
    displayName: 'Virer Ede',
    title: 'VIRER EDE',
    lightColor: '#95f0f5',
    darkColor: '#4b9da2',
    categories: ['sports', 'cricket'],
    answerTimeMs: 2500,
    titleWidth: 200,
    jingle: { short: 'pinchHitMini', long: 'pinchHitBig' },
  },
  birdGame: {
    displayName: 'Dozi Revo',
    title: 'DOZI REVO',
    lightColor: '#a5f5a5',
    darkColor: '#4b9da2',
    categories: ['balance', 'visual'],
    answerTimeMs: 2500,
    isForStaff: true,
    titleWidth: 200,
  },
  quickCarrom: {
    displayName: 'Ruroz Uredad',
    title: 'RUROZ UREDAD',
    lightColor: '#ffa163',
    darkColor: '#9a5e37',
    categories: ['balance', 'visual'],
    answerTimeMs: 4000,
    isForStaff: true,
    titleWidth: 300,
  },
  catchTheGifts: {
    displayName: 'Vedor ivi Vozez',
    title: 'VEDOR IVI VOZEZ',
    lightColor: '#ffa163',
    darkColor: '#9a5e37',
    categories: ['reaction', 'visual'],
    answerTimeMs: 3000,
    isForStaff: true,
    titleWidth: 300,
  },
  blitzVeroRodur: {
    displayName: 'Blitz Chess',
    title: 'BLITZ CHESS',
    lightColor: '#a5f5a5',
    darkColor: '#4b9da2',
    categories: ['sports'],
    answerTimeMs: 3000,
    isForStaff: true,
    titleWidth: 300,
  },
  threeCardMonte: {
    displayName: 'Three Card Monte',
    title: 'THREE CARD MONTE',
    lightColor: '#a5f5a5',
    darkColor: '#4b9da2',
    categories: ['visual', 'memory'],
    answerTimeMs: 3000,
    isForStaff: true,
    titleWidth: 300,
  },
} as const satisfies Readonly<Record<string, GameRow>>;

/** The name of a game in documents and addresses. Its code is in `gameCode`. */
export type TwistGame = keyof typeof rows;

export const catalogue: Readonly<Record<TwistGame, GameRow>> = rows;

export const twistGames = Object.keys(rows) as readonly TwistGame[];

/** Undefined for a game that this version does not know. */
export const twistGameByName = (name: string): TwistGame | undefined =>
  twistGames.find((game) => game === name);

export const staffGames = twistGames.filter((game) => catalogue[game].isForStaff);
export const regularGames = twistGames.filter((game) => !catalogue[game].isForStaff);

const CATEGORY_ORDER: Readonly<Record<GameCategory, number>> = {
  sports: 1,
  cricket: 2,
  colors: 3,
  visual: 4,
  memory: 5,
  images: 6,
  counting: 7,
  math: 8,
  numbers: 9,
  balance: 10,
  gyro: 11,
  reaction: 12,
};

/** The categories that a player can prefer: those of the games that players meet. They stand in this order everywhere. */
export const categoriesInPlay = GameCategory.members
  .filter((category) => regularGames.some((game) => catalogue[game].categories.includes(category)))
  .sort((a, b) => CATEGORY_ORDER[a] - CATEGORY_ORDER[b]);

/** The order for players without preferences. It changes with each start of the app, so that no game is always last. */
export const defaultGameOrder: readonly TwistGame[] = [
  'cricketShot',
  ...createDice(Date.now()).shuffled(regularGames.filter((game) => game !== 'cricketShot')),
];
