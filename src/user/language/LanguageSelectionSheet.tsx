/*
 * Opens a bottom sheet with the languages and draws its content. A tap on an option changes the
 * app's locale at once, and the sheet reads its chosen language back from that locale, so it holds
 * no choice of its own. The button therefore has nothing to save and just calls the given
 * function, which closes the sheet.
 */
import type { Reader } from '../../container/ref.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { LanguageOption, useLanguageToChoose } from './LanguageOption.tsx';
import css from './LanguageSelectionSheet.module.css';
import { LANGUAGE_SHEET } from './languageQuestion.ts';
import { languageNames } from './languages.ts';

/** Asks for the language. Each tap changes it, and the key below only closes the sheet. */
export const showLanguageSelectionSheet = (ref: Reader): Promise<void> =>
  showAppBottomSheet(ref, (sheet) => <LanguageSelectionSheet onDone={() => sheet.close()} />, {
    name: LANGUAGE_SHEET,
    label: ref.read(textsProvider)('settingsScreen.selectYourLanguage'),
  });

/**
 * Closing is left to the caller, so the content can also be drawn outside a layer, as the examples
 * do.
 */
export function LanguageSelectionSheet({ onDone }: { onDone: () => void }) {
  const say = useText();
  // Besides giving the chosen language, this starts loading the translations when the sheet
  // appears.
  const language = useLanguageToChoose();
  return (
    <div className={css.sheet}>
      <h2 className={text.title}>{say('settingsScreen.selectYourLanguage')}</h2>
      <div role="radiogroup" aria-label={say.plain('settingsScreen.selectYourLanguage')}>
        {languageNames.map((name) => (
          <LanguageOption key={name} name={name} chosen={name === language} className={css.tile} />
        ))}
      </div>
      <p className={css.hint}>
        <Picture name="svgs/settings.svg" width={23} />
        {say('languageChanger')}
      </p>
      <OutlinedButton width="wide" button="languageSelected" properties={{ language }} onTap={onDone}>
        {say('cntinue')}
      </OutlinedButton>
    </div>
  );
}
