/*
 * Lays out the settings page, with a back button and the translated title above the language card.
 * It holds no state; whatever can be changed here is left to the card.
 */
import { useText } from '../services/localization.ts';
import { AppBackButton } from '../ui/AppBackButton.tsx';
import { markWords } from '../ui/markWords.tsx';
import text from '../ui/text.module.css';
import css from './Settings.module.css';
import { SettingsLanguageCard } from './SettingsLanguageCard.tsx';

export default function Settings() {
  const say = useText();
  return (
    <main className={css.page}>
      <header className={css.header}>
        <AppBackButton />
        <h1 className={`${text.title} ${text.inked}`}>{markWords(say('settingsScreen.title'))}</h1>
      </header>
      <SettingsLanguageCard />
    </main>
  );
}
