import type { Locale } from '../../services/language/translations.ts';

/** The languages that a player can choose, each in its own language. */
export const languages = {
  english: { locale: 'en-US', label: 'English' },
  hindi: { locale: 'hi-IN', label: 'हिन्दी' },
  hinglish: { locale: 'hi-US', label: 'Hinglish' },
} as const satisfies Record<string, { locale: Locale; label: string }>;

export type Language = keyof typeof languages;
export const languageNames = Object.keys(languages) as Language[];

export const languageForLocale = (locale: Locale): Language =>
  languageNames.find((name) => languages[name].locale === locale) ?? 'hinglish';
