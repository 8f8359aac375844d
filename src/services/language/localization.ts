import type { Container } from '../../container/container.ts';
import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, provider } from '../../container/providers.ts';
import { type Kind, text } from '../../models/kit/kinds.ts';
import { record } from '../../models/kit/record.ts';
import { remoteConfigServiceProvider } from '../config/config.ts';
import { reportFailure } from '../log/errorReporter.ts';
import { appLogger } from '../log/log.ts';
import { readStoredRecord, storeRecord } from '../storage/storedRecord.ts';
import { withoutMarkup } from './markup.ts';
import { type Locale, loadTranslation, locales, type Translation, translation } from './translations.ts';

type Keys<Texts> = {
  [Key in keyof Texts & string]: Texts[Key] extends string ? Key : `${Key}.${Keys<Texts[Key]>}`;
}[keyof Texts & string];

export type TextKey = Keys<Translation>;

/** A text to show: its key and arguments. It is translated where it is shown. */
export type Sentence = readonly [key: TextKey, ...args: readonly (string | number)[]];

export type Texts = (...sentence: Sentence) => string;

const CurrentLocale = record('CurrentLocale', () => ({ langCode: text, countryCode: text }));

/** The stored choice, which may come from another version of the app. */
const storedLocale: Kind<Locale> = {
  read(json) {
    const { langCode, countryCode } = CurrentLocale.read(json);
    const locale = locales.find((one) => one === `${langCode}-${countryCode}`);
    if (!locale) throw new Error(`The app does not speak ${langCode}-${countryCode}`);
    return locale;
  },
  write(locale) {
    const [langCode = '', countryCode = ''] = locale.split('-');
    return CurrentLocale.write(CurrentLocale({ langCode, countryCode }));
  },
};
const PREFERENCE_KEY = 'currentLocale';

/** Holds the language that the app shows. */
class I18nNotifier extends Notifier<Locale> {
  /** The switch and the stored choice count at the start; later changes come through `changeLocale`. */
  build(): Locale {
    const isOn = this.ref.read(remoteConfigServiceProvider).getBool('enable_localization');
    return (isOn && readStoredRecord(this.ref, PREFERENCE_KEY, storedLocale)) || 'en-US';
  }

  /** Fails when the texts cannot be loaded; the language stays then. The newest call wins. */
  async changeLocale(locale: Locale): Promise<void> {
    const isCurrent = this.begin('changeLocale');
    const loading = loadTranslation(locale);
    // If the texts are loaded already, the labels change in the same frame as the tap.
    if (loading) await loading;
    if (!isCurrent()) return;
    this.state = locale;
    storeRecord(this.ref, PREFERENCE_KEY, storedLocale, locale);
  }

  /** Without the texts of another language the app starts in English, whose first texts are always there. */
  async loadTexts(): Promise<void> {
    if (this.state === 'en-US') return;
    try {
      await loadTranslation(this.state);
    } catch (error) {
      reportFailure(this.ref, 'loading the texts', error);
      this.state = 'en-US';
    }
  }
}

export const i18nNotifierProvider = notifierProvider('i18nNotifierProvider', I18nNotifier, {
  keepAlive: true,
  belongsTo: 'phone',
});

/** Hinglish is Hindi in Latin letters, wherever it is spoken. */
export const languageTag = (locale: Locale): string => (locale === 'hi-US' ? 'hi-Latn' : locale);

/** For the start, before the first view. */
export async function startLocalization(ref: Container): Promise<void> {
  // A message may have been translated before the configuration was loaded.
  ref.invalidate(i18nNotifierProvider);
  await ref.notifier(i18nNotifierProvider).loadTexts();
  const setPageLanguage = (locale: Locale) => {
    document.documentElement.lang = languageTag(locale);
  };
  setPageLanguage(ref.read(i18nNotifierProvider));
  ref.listen(i18nNotifierProvider, setPageLanguage);
}

const find = (texts: object | undefined, key: TextKey): string | undefined => {
  const found = key.split('.').reduce<unknown>((at, part) => Object(at)[part], texts);
  return typeof found === 'string' ? found : undefined;
};

/**
 * Gives texts as they are written, with their markup and placeholders.
 * "{0|player|players}" becomes the form that fits the number {0}.
 */
export function templatesIn(locale: Locale): (...sentence: Sentence) => string {
  const missing = new Set<TextKey>();
  const textOf = (key: TextKey) => {
    const found = find(translation(locale), key);
    if (found !== undefined) return found;
    if (!missing.has(key)) appLogger.error(`The text ${key} is missing in ${locale}`);
    missing.add(key);
    return find(translation('en-US'), key) ?? '';
  };
  let plurals: Intl.PluralRules | undefined;
  return (key, ...args) =>
    textOf(key).replace(/\{(\d)\|([^|}]*)\|([^|}]*)\}/g, (_, position, singular, plural) => {
      plurals ??= new Intl.PluralRules(locale);
      return plurals.select(Number(args[position])) === 'one' ? singular : plural;
    });
}

/** Replaces all placeholders in one pass, so that an argument that looks like one stays as it is. */
export const fillIn = (template: string, args: readonly (string | number)[]): string =>
  template.replace(/\{(\d)\}/g, (_, position) => String(args[position] ?? ''));

export function textsIn(locale: Locale): Texts {
  const template = templatesIn(locale);
  return (...sentence) => fillIn(withoutMarkup(template(...sentence)), sentence.slice(1));
}

/** For logs and analytics, which are read by people who do not speak every player's language. */
export const english = textsIn('en-US');

export const templatesProvider = provider(
  'templatesProvider',
  (ref) => templatesIn(ref.watch(i18nNotifierProvider)),
  { keepAlive: true, belongsTo: 'phone' },
);

/** Plain texts, for names that a screen reader says and for calls to the phone. Views draw theirs with `useText`. */
export const textsProvider = provider('textsProvider', (ref) => textsIn(ref.watch(i18nNotifierProvider)), {
  keepAlive: true,
  belongsTo: 'phone',
});
