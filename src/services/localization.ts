import type { Ref } from '../container/container.ts';
import { Notifier } from '../container/notifier.ts';
import { notifierProvider, provider } from '../container/providers.ts';
import { useProvider } from '../container/react.ts';
import { type Kind, text } from '../models/kit/kinds.ts';
import { record } from '../models/kit/record.ts';
import { remoteConfigServiceProvider } from './config.ts';
import { errorReporterProvider } from './errorReporter.ts';
import { appLogger } from './log.ts';
import { readStoredRecord, storeRecord } from './storedRecord.ts';
import { type Locale, loadTranslation, locales, type Translation, translation } from './translations.ts';

type Keys<Texts> = {
  [Key in keyof Texts & string]: Texts[Key] extends string ? Key : `${Key}.${Keys<Texts[Key]>}`;
}[keyof Texts & string];

export type TextKey = Keys<Translation>;

/** Gives a text in the language shown, its arguments put in by position. */
export type Texts = (key: TextKey, ...args: readonly (string | number)[]) => string;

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
const STORED = 'currentLocale';

/** Holds the language that the app shows. */
class I18nNotifier extends Notifier<Locale> {
  /** The switch and the stored choice count at the start; later changes come through `changeLocale`. */
  build(): Locale {
    const isOn = this.ref.read(remoteConfigServiceProvider).getBool('enable_localization');
    return (isOn && readStoredRecord(this.ref, STORED, storedLocale)) || 'en-US';
  }

  /** Fails when the texts cannot be loaded; the language stays then. The newest call wins. */
  async changeLocale(locale: Locale): Promise<void> {
    const isCurrent = this.begin('changeLocale');
    // Without a wait for texts that are there, the labels change with the very tap.
    if (!translation(locale)) await loadTranslation(locale);
    if (!isCurrent()) return;
    this.state = locale;
    storeRecord(this.ref, STORED, storedLocale, locale);
  }

  /** Without the texts of another language the app starts in English. */
  async loadTexts(): Promise<void> {
    try {
      await loadTranslation(this.state);
    } catch (error) {
      if (this.state === 'en-US') throw error;
      this.ref.read(errorReporterProvider).reportFailure('loading the texts', error);
      await loadTranslation('en-US');
      this.state = 'en-US';
    }
  }
}

export const i18nNotifierProvider = notifierProvider('i18nNotifierProvider', I18nNotifier, {
  keepAlive: true,
});

/** For the start, before the first view. */
export async function startLocalization(ref: Pick<Ref, 'notifier' | 'read' | 'listen'>): Promise<void> {
  await ref.notifier(i18nNotifierProvider).loadTexts();
  const tellPage = (locale: Locale) => {
    // Hinglish is Hindi in Latin letters, wherever it is spoken.
    document.documentElement.lang = locale === 'hi-US' ? 'hi-Latn' : locale;
  };
  tellPage(ref.read(i18nNotifierProvider));
  ref.listen(i18nNotifierProvider, tellPage);
}

const find = (texts: Translation | undefined, key: TextKey): string | undefined => {
  const found = key.split('.').reduce<unknown>((at, part) => Object(at)[part], texts);
  return typeof found === 'string' ? found : undefined;
};

export function textsIn(locale: Locale): Texts {
  const missing = new Set<TextKey>();
  return (key, ...args) => {
    let found = find(translation(locale), key);
    if (found === undefined) {
      if (!missing.has(key)) appLogger.error(`The text ${key} is missing in ${locale}`);
      missing.add(key);
      found = find(translation('en-US'), key) ?? '';
    }
    // All at once, so that an argument that looks like a placeholder stays as it is.
    return found.replace(/\{(\d)\}/g, (_, position) => String(args[position] ?? ''));
  };
}

/** For notifiers; views ask `useText`. */
export const textsProvider = provider('textsProvider', (ref) => textsIn(ref.watch(i18nNotifierProvider)), {
  keepAlive: true,
});

/** `const say = useText(); say('walletScreen.addCash')` */
export const useText = (): Texts => useProvider(textsProvider);
