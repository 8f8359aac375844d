import english from '../../assets/translations/en-US.json';
import { provider } from '../container/providers.ts';
import { useProvider } from '../container/react.ts';

type Keys<Texts> = {
  [Key in keyof Texts & string]: Texts[Key] extends string ? Key : `${Key}.${Keys<Texts[Key]>}`;
}[keyof Texts & string];

export type TextKey = Keys<typeof english>;

/** Gives a text in the language shown, its arguments put in by position. */
export type Texts = (key: TextKey, ...args: readonly (string | number)[]) => string;

const find = (key: string): unknown =>
  key.split('.').reduce<unknown>((texts, part) => (texts as Record<string, unknown>)?.[part], english);

export const textsProvider = provider<Texts>(
  'textsProvider',
  () =>
    (key, ...args) =>
      String(find(key)).replace(/\{(\d)\}/g, (_, position) => String(args[position] ?? '')),
  { keepAlive: true },
);

/** `const text = useText(); text('walletScreen.addCash')` */
export const useText = (): Texts => useProvider(textsProvider);
