import type english from '../../assets/translations/en-US.json';

export type Translation = typeof english;

/** The languages that the app is written in, as they name themselves in the files. */
export const locales = ['en-US', 'hi-US', 'hi-IN'] as const;
export type Locale = (typeof locales)[number];

const files = import.meta.glob<Translation>('../../assets/translations/*.json', { import: 'default' });

const loaded = new Map<Locale, Translation>();

/** Undefined until it is loaded. */
export const translation = (locale: Locale): Translation | undefined => loaded.get(locale);

export async function loadTranslation(locale: Locale): Promise<void> {
  if (loaded.has(locale)) return;
  const load = files[`../../assets/translations/${locale}.json`];
  if (!load) throw new Error(`There is no translation ${locale}`);
  loaded.set(locale, await load());
}
