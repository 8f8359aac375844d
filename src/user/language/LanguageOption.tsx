import { useEffect } from 'react';
import { failureText } from '../../api/failures.ts';
import { useContainer, useProvider } from '../../container/react.ts';
import { i18nNotifierProvider } from '../../services/language/localization.ts';
import { loadTranslation, locales } from '../../services/language/translations.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { Choice } from '../../ui/controls/Choice.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import css from './LanguageOption.module.css';
import { type Language, languageForLocale, languages } from './languages.ts';

/** The current language. Also loads the other ones, since the caller is about to offer them. */
export function useLanguageToChoose(): Language {
  useEffect(() => {
    // If this fails, it is tried again when the language is chosen.
    for (const locale of locales) loadTranslation(locale)?.catch(() => {});
  }, []);
  return useProvider(i18nNotifierProvider, languageForLocale);
}

/** One of the languages. A tap changes all texts at once. */
export function LanguageOption({
  name,
  chosen,
  className,
}: {
  name: Language;
  chosen: boolean;
  className?: string;
}) {
  const container = useContainer();
  const { label, locale } = languages[name];
  const choose = () =>
    container
      .notifier(i18nNotifierProvider)
      .changeLocale(locale)
      .catch((error) => {
        reportFailure(container, 'changing the language', error);
        showMessage(container, failureText(error, container));
      });
  return (
    <Choice
      isChosen={chosen}
      button="languageSelector"
      properties={{ language: name }}
      onTap={choose}
      className={className}
    >
      <span className={name === 'hindi' ? css.hindi : undefined}>{markWords(label)}</span>
      {chosen && <Glyph name="check" className={css.check} />}
    </Choice>
  );
}
