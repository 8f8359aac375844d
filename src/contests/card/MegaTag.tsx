import { useText } from '../../services/localization.ts';
import { Tag } from '../../ui/boards/Tag.tsx';
import { markWords } from '../../ui/text/markWords.tsx';

/** Marks the contests with the largest prizes. */
export function MegaTag({ isWeekly }: { isWeekly?: boolean }) {
  const say = useText();
  return (
    <Tag kind={isWeekly ? 'amber' : 'green'}>{markWords(say('contestModeList.mega').toUpperCase())}</Tag>
  );
}
