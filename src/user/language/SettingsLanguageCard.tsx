/*
 * Shows the language options as segments on a settings board, if the remote switch allows it. The
 * chosen segment follows the current locale, which the options change themselves.
 */
import { useSwitch } from '../../services/config/config.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { Segments } from '../../ui/controls/Segments.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { LanguageOption, useLanguageToChoose } from './LanguageOption.tsx';
import { languageNames } from './languages.ts';
import css from './SettingsLanguageCard.module.css';

/** Hidden while the app has only English. */
export function SettingsLanguageCard() {
  const isOffered = useSwitch('enable_localization');
  return isOffered && <Card />;
}

/**
 * Kept apart from the switch, because its language hook starts loading translations on mount,
 * which should not happen while the card is hidden.
 */
function Card() {
  const say = useText();
  const language = useLanguageToChoose();
  return (
    <Board roomy className={css.card}>
      <h2 className={text.head}>{say('settingsScreen.selectLanguage')}</h2>
      <Segments label={say.plain('settingsScreen.selectLanguage')}>
        {languageNames.map((name) => (
          <LanguageOption key={name} name={name} chosen={name === language} />
        ))}
      </Segments>
    </Board>
  );
}
