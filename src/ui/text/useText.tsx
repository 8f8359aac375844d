import {
  createContext,
  type ReactElement,
  type ReactNode,
  useCallback,
  useContext,
  useSyncExternalStore,
} from 'react';
import { provider } from '../../container/providers.ts';
import { useContainer, useProvider } from '../../container/react.ts';
import { usePage } from '../../navigation/navigation.ts';
import {
  fillIn,
  i18nNotifierProvider,
  languageTag,
  type TextKey,
  type Texts,
  templatesProvider,
  textsProvider,
} from '../../services/language/localization.ts';
import { afterPaint } from '../../services/time/afterPaint.ts';
import { MarkupText } from './MarkupText.tsx';
import { DEVANAGARI } from './markWords.tsx';
import css from './useText.module.css';

/** Most texts have none, and need no element around them. */
const MARKUP = /[:~\n]/;

type Argument = string | number | ReactElement;

interface Say {
  /** Texts and numbers stand for "{0}", "{1}", …, elements for "~1~", "~2~", … */
  (key: TextKey, ...args: readonly Argument[]): ReactNode;
  /** The words alone, for labels and placeholders. */
  readonly plain: Texts;
  /** The language of both, for the document. */
  readonly language: string;
}

const sayProvider = provider(
  'sayProvider',
  (ref): Say => {
    const template = ref.watch(templatesProvider);
    const say = (key: TextKey, ...args: readonly Argument[]) => {
      const items = args.filter((arg) => typeof arg === 'object');
      const words = args.filter((arg) => typeof arg !== 'object');
      const text = template(key, ...words);
      const filled = fillIn(text, words);
      if (!MARKUP.test(text) && !DEVANAGARI.test(filled)) return filled;
      return <MarkupText text={[key, ...words]} items={items} />;
    };
    const language = languageTag(ref.watch(i18nNotifierProvider));
    return Object.assign(say, { plain: ref.watch(textsProvider), language });
  },
  { keepAlive: true, belongsTo: 'phone' },
);

const TextScope = createContext<Say | undefined>(undefined);

/** Provides the texts to all views in it, which saves each a subscription to the container. */
export const WithTexts = ({ children }: { children: ReactNode }) => (
  <TextScope value={useProvider(sayProvider)}>{children}</TextScope>
);

/** The same for a page. A covered page changes its language after the visible one. */
export function WithPageTexts({ children }: { children: ReactNode }) {
  const container = useContainer();
  const page = usePage();
  const subscribe = useCallback(
    (change: () => void) =>
      container.subscribe(sayProvider, () => (page.isSeen() ? change() : afterPaint(change))),
    [container, page],
  );
  const say = useSyncExternalStore(subscribe, () => container.read(sayProvider));
  // Its own `lang` spares a covered page a new layout when the document's language changes.
  return (
    <div lang={say.language} className={css.page}>
      <TextScope value={say}>{children}</TextScope>
    </div>
  );
}

/** `const say = useText()`, then `{say('walletScreen.addCash')}` and `aria-label={say.plain('kit.close')}`. */
export function useText(): Say {
  const say = useContext(TextScope);
  if (!say) throw new Error('This view stands outside the stage');
  return say;
}
