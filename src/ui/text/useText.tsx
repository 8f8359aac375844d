import { createContext, type ReactElement, type ReactNode, useContext } from 'react';
import { provider } from '../../container/providers.ts';
import { useProvider } from '../../container/react.ts';
import {
  fillIn,
  type TextKey,
  type Texts,
  templatesProvider,
  textsProvider,
} from '../../services/localization.ts';
import { MarkupText } from './MarkupText.tsx';
import { DEVANAGARI } from './markWords.tsx';

/** Most texts have none, and need no element around them. */
const MARKUP = /[:~\n]/;

type Argument = string | number | ReactElement;

interface Say {
  /** Texts and numbers stand for "{0}", "{1}", …, elements for "~1~", "~2~", … */
  (key: TextKey, ...args: readonly Argument[]): ReactNode;
  /** The words alone, for labels and placeholders. */
  readonly plain: Texts;
}

const sayProvider = provider(
  'sayProvider',
  (ref): Say => {
    const template = ref.watch(templatesProvider);
    const say = (key: TextKey, ...args: readonly Argument[]) => {
      const items = args.filter((arg) => typeof arg === 'object');
      const words = args.filter((arg) => typeof arg !== 'object');
      const text = template(key);
      const filled = fillIn(text, words);
      if (!MARKUP.test(text) && !DEVANAGARI.test(filled)) return filled;
      return <MarkupText text={[key, ...words]} items={items} />;
    };
    return Object.assign(say, { plain: ref.watch(textsProvider) });
  },
  { keepAlive: true, belongsTo: 'phone' },
);

const TextScope = createContext<Say | undefined>(undefined);

/** Hands the texts to all views in it. Nearly every view has some, so they do not ask the container one by one. */
export const WithTexts = ({ children }: { children: ReactNode }) => (
  <TextScope value={useProvider(sayProvider)}>{children}</TextScope>
);

/** `const say = useText()`, then `{say('walletScreen.addCash')}` and `aria-label={say.plain('kit.close')}`. */
export function useText(): Say {
  const say = useContext(TextScope);
  if (!say) throw new Error('This view stands outside the stage');
  return say;
}
