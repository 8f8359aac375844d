/*
 * Holds the fixed data of each way into the live show: its page, texts, colours and pictures. The
 * keys of this one table also give the `ShowMode` type and the list of names, so a new row reaches
 * all three.
 */
import type { TextKey } from '../../services/language/localization.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';

/**
 * Checks the rows through `satisfies`, which leaves their literal types as they are.
 */
interface ShowModeRow {
  readonly page: string;
  readonly name: TextKey;
  readonly color: string;
  /** Behind its picture: the wall, the light on it, the floor. */
  readonly wall: readonly [string, string, string];
  readonly picture: PictureName;
  /**
   * In each row the "Who" text comes first and the "What" text second.
   */
  readonly words: readonly [TextKey, TextKey];
  readonly sign: PictureName;
  readonly about: TextKey;
}

/** The three ways into the live show, in the order in which they stand everywhere. */
export const showModes = {
  mega: {
    page: 'megaTwistTournaments',
    name: 'twist.mega',
    color: '#6cffb0',
    wall: ['#0f4a45', '#1f7f68', '#0c3a38'],
    picture: 'twist_tournaments/mega.webp',
    words: ['twist.megaWho', 'twist.megaWhat'],
    sign: 'twist_tournaments/burst.svg',
    about: 'twist.megaAbout',
  },
  quick: {
    page: 'quickTwistTournaments',
    name: 'twist.quick',
    color: '#ffcd6c',
    wall: ['#7a2b22', '#d0602b', '#5a1e22'],
    picture: 'twist_tournaments/quick.webp',
    words: ['twist.quickWho', 'twist.quickWhat'],
    sign: 'twist_tournaments/bolt.svg',
    about: 'twist.quickAbout',
  },
  practice: {
    page: 'practiceCenter',
    name: 'twist.practice',
    color: '#f5cae0',
    wall: ['#4b2a5c', '#8a4c92', '#3a2048'],
    picture: 'twist_tournaments/practice.webp',
    words: ['twist.practiceWho', 'twist.practiceWhat'],
    sign: 'twist_tournaments/popper.svg',
    about: 'twist.practiceAbout',
  },
} as const satisfies Readonly<Record<string, ShowModeRow>>;

export type ShowMode = keyof typeof showModes;
/**
 * `Object.keys` keeps the order in which the rows are written, here mega, quick, practice, so
 * moving a row moves it here too. It returns plain strings, hence the cast.
 */
export const showModeNames = Object.keys(showModes) as readonly ShowMode[];
