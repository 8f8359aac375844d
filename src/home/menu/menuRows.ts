/*
 * Describes the menu as data: the order of the array is the order on screen, and the menu turns
 * each entry into a row. The list of pictures is derived from the same entries, leaving out those
 * with a role, so a new row for everybody brings its picture along by itself.
 */
import { pageTarget, type Target } from '../../navigation/openTarget.ts';
import type { Role } from '../../navigation/pages.ts';
import type { RemoteConfig } from '../../services/config/config.ts';
import { SUPPORT_ADDRESS } from '../../services/config/supportAddress.ts';
import { termsAddress } from '../../services/config/termsAddress.ts';
import type { TextKey } from '../../services/language/localization.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';

export interface MenuEntry {
  readonly label: TextKey;
  readonly picture: PictureName;
  /**
   * A function, because some targets depend on the config: termsAddress takes it, while the other
   * entries ignore it. The menu calls it at the tap.
   */
  readonly target: (config: RemoteConfig) => Target;
  /** Only players with this role see it. Without one, everybody does. */
  readonly role?: Role;
}

/** The rows of the menu, from top to bottom. */
export const menuRows: readonly MenuEntry[] = [
  { label: 'navTabs.referral', picture: 'things/friends.svg', target: () => pageTarget('rewards') },
  {
    label: 'hamburgerMenu.helpDesk',
    picture: 'things/headset.svg',
    // This target is a plain string, not a page. The menu treats strings differently: if one
    // cannot be opened, the player gets a message.
    target: () => `mailto:${SUPPORT_ADDRESS}`,
  },
  {
    label: 'hamburgerMenu.policies',
    picture: 'things/rules_page.svg',
    target: termsAddress,
  },
  {
    label: 'leaderboard',
    picture: 'things/podium.svg',
    target: () => pageTarget('dogFoodLeaderboard'),
    role: 'lead',
  },
  {
    label: 'hamburgerMenu.twistAdmin',
    picture: 'svgs/game/cover_side/twist.webp',
    target: () => pageTarget('twistAdmin'),
    role: 'staff',
  },
  { label: 'hamburgerMenu.settings', picture: 'svgs/settings.svg', target: () => pageTarget('settings') },
];

/** The pictures that players see in the menu. */
export const menuPictures: readonly PictureName[] = [
  'places/drawer.webp',
  'things/pouch.svg',
  'things/cup.svg',
  ...menuRows.filter(({ role }) => !role).map(({ picture }) => picture),
];
