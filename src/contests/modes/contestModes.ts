/*
 * Lists the kinds of contests and gives each its title, subtitle and pictures. The type of a kind
 * is derived from the list and the table is keyed by that type, so a kind added to the list does
 * not compile until its look is filled in.
 */
import type { TextKey } from '../../services/language/localization.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';

/** The kinds of contests that have a page of their own, in the order of their boxes on home. */
export const contestModeStyles = ['guaranteed', 'head2head', 'mega', 'multiplier'] as const;
export type ContestModeStyle = (typeof contestModeStyles)[number];

interface ContestModeLook {
  /**
   * A key and not the words themselves, so the text is looked up in the player's language when it
   * is drawn.
   */
  readonly title: TextKey;
  readonly subtitle: TextKey;
  /** For multipliers, `ModeSign` adds the "10x". */
  readonly sign: PictureName;
  /**
   * Drawn behind the heading of the kind's page.
   */
  readonly place: PictureName;
}

export const contestModes: Readonly<Record<ContestModeStyle, ContestModeLook>> = {
  guaranteed: {
    title: 'contestModeList.guaranteed',
    subtitle: 'contestModeList.guaranteedSubtitle',
    sign: 'contest/guaranteed_mode.webp',
    place: 'places/island.svg',
  },
  head2head: {
    title: 'contestModeList.headToHead',
    subtitle: 'contestModeList.headToHeadSubtitle',
    sign: 'contest/head_to_head_mode.webp',
    place: 'places/desert.svg',
  },
  mega: {
    title: 'contestModeList.mega',
    subtitle: 'contestModeList.megaSubtitle',
    sign: 'contest/mega_mode.webp',
    place: 'places/city.webp',
  },
  multiplier: {
    title: 'contestModeList.multiplier',
    subtitle: 'contestModeList.multiplierSubtitle',
    sign: 'contest/multiplier_mode.svg',
    place: 'places/ridge.svg',
  },
};
