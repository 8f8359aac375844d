import { useText } from '../../services/localization.ts';
import { markWords } from '../../ui/markWords.tsx';
import { Tag } from '../../ui/Tag.tsx';

/** Marks the contests with the largest prizes. */
export function MegaTag({ isWeekly }: { isWeekly?: boolean }) {
  const say = useText();
  return (
    <Tag kind={isWeekly ? 'amber' : 'green'}>{markWords(say('contestModeList.mega').toUpperCase())}</Tag>
  );
}
