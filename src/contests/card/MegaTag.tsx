/*
 * Shows the mega label in capitals on a coloured tag, amber when `isWeekly` is true and green when
 * it is false or left out.
 */
import { Tag } from '../../ui/boards/Tag.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import { useText } from '../../ui/text/useText.tsx';

/** Marks the contests with the largest prizes. */
export function MegaTag({ isWeekly }: { isWeekly?: boolean }) {
  const say = useText();
  return (
    <Tag kind={isWeekly ? 'amber' : 'green'}>
      {markWords(say.plain('contestModeList.mega').toUpperCase())}
    </Tag>
  );
}
