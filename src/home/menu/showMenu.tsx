/*
 * Opens the menu as a sheet and fills it with the user's card, the purse, the player's own
 * contests, the rows from menuRows and a footer. Taps on the rows, the purse and the update key
 * first close the sheet and then lead on, mostly through the open function inside Menu. Each part
 * reads its own data from providers, so the purse or a row with a role can change without the
 * caller of showMenu taking part.
 */
import { useEffect } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import { activeContestTileNotifierProvider } from '../../contests/data/activeContests.ts';
import { showOwnContests } from '../../contests/home/showOwnContests.tsx';
import type { Layer } from '../../navigation/layers.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { openTarget, pageTarget, type Target } from '../../navigation/openTarget.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import { textsProvider } from '../../services/language/localization.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { openLayer } from '../../ui/layers/openLayer.tsx';
import { useIsPainted } from '../../ui/motion/useIsPainted.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { UserCard } from '../../user/name/UserCard.tsx';
import { hasRoleProvider } from '../../user/roles.ts';
import { cashAndBonusOf } from '../../wallet/balance/cashOf.ts';
import { walletStateNotifierProvider } from '../../wallet/balance/walletState.ts';
import { MenuRow } from './MenuRow.tsx';
import { type MenuEntry, menuRows } from './menuRows.ts';
import { SocialKeys } from './SocialKeys.tsx';
import css from './showMenu.module.css';
import { VersionRow } from './VersionRow.tsx';

interface MenuProps {
  readonly onClose: () => void;
}

function Menu({ onClose }: MenuProps) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  // Readies the pages behind the settings row and the purse's key before either is tapped. As an
  // effect it runs after the first render, and again only if the navigation object changes.
  useEffect(() => {
    navigation.prepare('settings');
    navigation.prepare('addCash');
  }, [navigation]);
  const config = useProvider(remoteConfigServiceProvider);
  // The footer with the social keys and the version is left out until this is true, which keeps
  // the first render of the menu smaller.
  const isPainted = useIsPainted();
  const user = useProvider(currentUserStateNotifierProvider);
  const own = useProvider(activeContestTileNotifierProvider);
  // Both groups count, so the row for own contests appears if either has an entry. With 2 shown
  // and 3 more, the layer behind the row gets all 5.
  const contests = [...own.shown, ...own.more];
  // This has to stay below the hooks: React needs the same hooks in the same order on each render,
  // also when the user appears or goes away while the menu is open.
  if (!user) return null;

  // Shared by the rows, the purse and the update key. The name is used only in the message about a
  // failed string target, so the callers that open a fixed page pass an empty one.
  const open = async (target: Target, name: string) => {
    // Closing comes before the await, so the menu does not stay on screen while the target opens.
    // What follows uses only values caught by this closure, so it still works once the menu is
    // gone.
    onClose();
    const isOpen = await openTarget(container, target);
    // For the help desk row the target is a mailto string, so a false result shows the message
    // with that row's label. A page that does not open gives no message here.
    if (!isOpen && typeof target === 'string') showMessage(container, say.plain('kit.linkFailed', name));
  };
  return (
    <div className={classes(surface.board, surface.grown, css.menu)}>
      <div className={css.content}>
        <UserCard user={user} />
        <Purse onAdd={() => open(pageTarget('addCash'), '')} />
        {contests.length > 0 && (
          <MenuRow
            picture="things/cup.svg"
            title={say('contest.yours')}
            className={css.row}
            onTap={() => {
              // Same order as in open: the menu's layer goes first, then the layer with the
              // contests comes up.
              onClose();
              showOwnContests(container, contests);
            }}
          />
        )}
        {menuRows.map((entry) => (
          <Entry
            key={entry.label}
            {...entry}
            onTap={() => open(entry.target(config), say.plain(entry.label))}
          />
        ))}
        {isPainted && (
          <footer className={css.foot}>
            <div className={css.social}>
              <SocialKeys networks={['instagram', 'discord']} event="tappedDrawerItem" />
            </div>
            <VersionRow onUpdate={() => open(pageTarget('downloadApp'), '')} />
          </footer>
        )}
      </div>
    </div>
  );
}

/**
 * A component for each row lets the role be looked up with a hook per entry. The label, picture
 * and role come from the entry, while onTap is made by the menu, which knows the config.
 */
function Entry({ label, picture, role, onTap }: MenuEntry & { readonly onTap: () => void }) {
  const say = useText();
  // Asked for rows without a role too, with undefined, since a hook must not be called
  // conditionally.
  const hasRole = useProvider(hasRoleProvider({ role }));
  if (!hasRole) return null;
  return (
    <MenuRow
      picture={picture}
      title={say(label)}
      className={classes(css.row, role && css.appearing)}
      onTap={onTap}
    />
  );
}

/** All that the player can play with, and a key to add cash. */
function Purse({ onAdd }: { onAdd: () => void }) {
  const say = useText();
  // Undefined until the wallet has data, and the amount is then left out while the caption and the
  // key are already there. The check below is against undefined, so a balance of zero is still
  // drawn.
  const total = useProvider(
    walletStateNotifierProvider,
    ({ data }) => data && cashAndBonusOf(data.walletData),
  );
  return (
    <div className={css.purse}>
      <Picture name="things/pouch.svg" className={css.pouch} />
      <p className={css.total}>
        <span className={classes(text.small, text.soft)}>{say('walletScreen.cashAndBonus')}</span>
        {total !== undefined && <Money amount={total} size="mid" />}
      </p>
      <GlyphKey glyph="plus" kind="act" label={say.plain('walletScreen.addCash')} onTap={onAdd} />
    </div>
  );
}

/** Opens the menu, which comes in from the left. */
export const showMenu = (ref: Reader): Promise<void> =>
  openLayer<void>(ref, {
    kind: 'sheet',
    label: ref.read(textsProvider)('hamburgerMenu.menu'),
    className: css.place,
    // The content receives the layer it sits in, so the menu can close itself and needs no
    // reference from outside.
    content: (layer: Layer<void>) => <Menu onClose={() => layer.close()} />,
  });
