/*
 * Lays out the settings page: language, haptics, the version and the way to log out. The cards for
 * language and haptics get no props and look after their own settings. Only the build number and
 * the container are used here.
 */
import { showLogOutPopup } from '../auth/showLogOutPopup.tsx';
import { useContainer, useProvider } from '../container/react.ts';
import { packageInfoProvider } from '../services/appInfo.ts';
import { Board } from '../ui/boards/Board.tsx';
import { PageHeader } from '../ui/boards/PageHeader.tsx';
import { Place } from '../ui/pictures/Place.tsx';
import { useText } from '../ui/text/useText.tsx';
import { SettingsLanguageCard } from '../user/SettingsLanguageCard.tsx';
import { HapticsCard } from './HapticsCard.tsx';
import { MenuRow } from './MenuRow.tsx';
import css from './Settings.module.css';

export default function Settings() {
  const container = useContainer();
  const say = useText();
  // Of the package's details, only the build number is put into the version text.
  const { buildNumber } = useProvider(packageInfoProvider);
  return (
    <main className={css.page}>
      <Place name="places/settings.webp" fade={70} />
      <PageHeader title={say('settingsScreen.title')} />
      <div className={css.entries}>
        <SettingsLanguageCard />
        <HapticsCard />
        <p className={css.version}>{say('settingsScreen.version', buildNumber)}</p>
        <Board>
          <MenuRow
            picture="things/door.svg"
            title={say('settingsScreen.logOut')}
            onTap={() => showLogOutPopup(container)}
          />
        </Board>
      </div>
    </main>
  );
}
