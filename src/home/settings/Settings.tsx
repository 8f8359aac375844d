/*
 * Builds the settings page: language, vibration, social networks, the build number and logging
 * out. The header and the language card render at once, while the rest is wrapped in AfterPaint so
 * that it does not hold up the first picture of the page. The cards read and change their settings
 * themselves; this component only arranges them and opens the popup for logging out.
 */
import { showLogOutPopup } from '../../auth/session/showLogOutPopup.tsx';
import { useContainer, useProvider } from '../../container/react.ts';
import { packageInfoProvider } from '../../services/config/appInfo.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { classes } from '../../ui/classes.ts';
import { ScrollPage } from '../../ui/layers/ScrollPage.tsx';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { SettingsLanguageCard } from '../../user/language/SettingsLanguageCard.tsx';
import { MenuRow } from '../menu/MenuRow.tsx';
import { SocialKeys } from '../menu/SocialKeys.tsx';
import { type SocialNetwork, socialPages } from '../menu/socialPages.ts';
import { HapticsCard } from './HapticsCard.tsx';
import css from './Settings.module.css';

/**
 * Names the same picture that Place draws in the head below, so the two have to change together.
 */
export const firstPictures: readonly PictureName[] = ['places/settings.webp'];

/**
 * These networks are handed to SocialKeys in this order. The board around them appears if at least
 * one has an address in socialPages; with none, its heading would stand over nothing.
 */
const ALL: readonly SocialNetwork[] = ['instagram', 'discord', 'youtube', 'twitter'];

export default function Settings() {
  const container = useContainer();
  const say = useText();
  // Only the build number is needed here, for the line above the log out row.
  const { buildNumber } = useProvider(packageInfoProvider);
  return (
    <ScrollPage
      className={css.page}
      contentClassName={css.entries}
      head={
        <>
          <Place name="places/settings.webp" fade={70} />
          <PageHeader title={say('settingsScreen.title')} />
        </>
      }
    >
      <SettingsLanguageCard />
      <AfterPaint>
        <HapticsCard />
        {ALL.some((network) => socialPages[network].url) && (
          <Board roomy className={css.follow}>
            <h2 className={text.head}>{say('settingsScreen.followUs')}</h2>
            <SocialKeys networks={ALL} button="followOn" />
          </Board>
        )}
        <p className={classes(text.small, text.soft, css.version)}>
          {say('settingsScreen.version', buildNumber)}
        </p>
        <Board>
          <MenuRow
            picture="things/door.svg"
            title={say('settingsScreen.logOut')}
            onTap={() => showLogOutPopup(container)}
          />
        </Board>
      </AfterPaint>
    </ScrollPage>
  );
}
