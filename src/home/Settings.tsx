import { showLogOutPopup } from '../auth/showLogOutPopup.tsx';
import { useContainer } from '../container/react.ts';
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
  return (
    <main className={css.page}>
      <Place name="places/settings.webp" fade={70} />
      <PageHeader title={say('settingsScreen.title')} />
      <div className={css.entries}>
        <SettingsLanguageCard />
        <HapticsCard />
        <Board className={css.last}>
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
