/*
 * Opens the menu of home as a sheet, with the player's card and the pages that can be reached from
 * it. The rows come from a fixed list, filtered by remote configuration. A tap closes the sheet
 * and then pushes the page.
 */
import { useEffect } from 'react';
import { useProvider } from '../container/react.ts';
import type { Ref } from '../container/ref.ts';
import type { Layer } from '../navigation/layers.ts';
import { useNavigation } from '../navigation/navigation.ts';
import { remoteConfigServiceProvider } from '../services/config.ts';
import type { ConfigKey } from '../services/configDefaults.ts';
import { type TextKey, textsProvider } from '../services/localization.ts';
import surface from '../ui/boards/surfaces.module.css';
import { classes } from '../ui/classes.ts';
import { openLayer } from '../ui/layers/openLayer.tsx';
import type { PictureName } from '../ui/pictures/Picture.tsx';
import { useText } from '../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { FramedUserCard } from './FramedUserCard.tsx';
import { MenuRow } from './MenuRow.tsx';
import css from './showDrawer.module.css';

interface Entry {
  readonly label: TextKey;
  readonly picture: PictureName;
  /**
   * Limited to the routes that the menu opens, so that push is checked against their parameters.
   */
  readonly route: 'settings' | 'gameHome';
  /** Only while this is on. */
  readonly needs?: ConfigKey;
}

/**
 * The rows appear in this order. An entry without needs is always shown; the first one disappears
 * while its switch is off.
 */
const entries: readonly Entry[] = [
  {
    label: 'hamburgerMenu.twist',
    picture: 'things/television.svg',
    route: 'gameHome',
    needs: 'enable_twist',
  },
  { label: 'hamburgerMenu.settings', picture: 'svgs/settings.svg', route: 'settings' },
];

function Drawer({ onClose }: { onClose: () => void }) {
  const say = useText();
  const navigation = useNavigation();
  // Prepares the pages as soon as the menu opens, before a tap, so that less is left to do when
  // one is chosen. It goes through the whole list, whatever the switches say.
  useEffect(() => {
    for (const { route } of entries) navigation.prepare(route);
  }, [navigation]);
  const config = useProvider(remoteConfigServiceProvider);
  // May be missing, in which case the menu opens without the card on top.
  const user = useProvider(currentUserStateNotifierProvider);
  const open = (route: Entry['route']) => {
    // Closed before the push, so the menu does not stay open over the next page.
    onClose();
    // The empty object holds the route's parameters; the welcome animation is passed separately as
    // an extra.
    if (route === 'gameHome') navigation.push(route, {}, { showWelcomeAnimation: true });
    else navigation.push(route);
  };
  return (
    <div className={classes(surface.board, surface.grown, css.drawer)}>
      {user && <FramedUserCard user={user} />}
      {entries
        .filter(({ needs }) => !needs || config.getBool(needs))
        .map(({ label, picture, route }) => (
          <MenuRow
            key={label}
            picture={picture}
            title={say(label)}
            className={css.entry}
            onTap={() => open(route)}
          />
        ))}
    </div>
  );
}

/** The menu comes in from the left over home: who I am, and where I can go. */
export const showDrawer = (ref: Pick<Ref, 'read'>): Promise<void> =>
  openLayer<void>(ref, {
    kind: 'sheet',
    label: ref.read(textsProvider)('hamburgerMenu.menu'),
    className: css.place,
    // The drawer gets a function rather than the layer, so it can close the menu but knows nothing
    // else about it.
    content: (layer: Layer<void>) => <Drawer onClose={() => layer.close()} />,
  });
