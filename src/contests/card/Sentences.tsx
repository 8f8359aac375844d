import type { Sentence } from '../../services/language/localization.ts';
import { useText } from '../../ui/text/useText.tsx';

interface SentencesProps {
  readonly sentences: readonly Sentence[];
  /** The style of the first one. */
  readonly first?: string | undefined;
  readonly others?: string | undefined;
}

/** What a card says in words, one sentence below the other. */
export function Sentences({ sentences, first, others }: SentencesProps) {
  const say = useText();
  return sentences.map((sentence, place) => (
    <p key={sentence[0]} className={place === 0 ? first : others}>
      {say(...sentence)}
    </p>
  ));
}
