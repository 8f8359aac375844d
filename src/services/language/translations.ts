import type english from '../../../assets/translations/en-US.json';
// What is not named here stays out of the first scripts.
import {
  cntinue,
  failure,
  guard,
  kit,
  restart,
  signIn,
  splash,
} from '../../../assets/translations/en-US.json';

export type Translation = typeof english;

/** The languages that the app is written in, as they name themselves in the files. */
export const locales = ['en-US', 'hi-US', 'hi-IN'] as const;
export type Locale = (typeof locales)[number];

const files = import.meta.glob<string>('../../../assets/translations/*.json', {
  import: 'default',
  // As a module like any other, the file would come along with the few texts that are named above.
  query: '?raw',
});

const loaded = new Map<Locale, Translation>();

/** The English texts of the start and of sign-in. */
const first: Partial<Translation> = { cntinue, failure, guard, kit, restart, signIn, splash };

/** Undefined until it is loaded. */
export const translation = (locale: Locale): Partial<Translation> | undefined =>
  loaded.get(locale) ?? (locale === 'en-US' ? first : undefined);

/** Undefined when the texts are there already. */
export function loadTranslation(locale: Locale): Promise<void> | undefined {
  if (loaded.has(locale)) return undefined;
  return files[`../../../assets/translations/${locale}.json`]!().then((texts) => {
    loaded.set(locale, JSON.parse(texts));
  });
}
