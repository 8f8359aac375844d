import { useProvider } from '../../container/react.ts';
import { useText } from '../../ui/text/useText.tsx';
import { pointsNotifierProvider } from '../data/points.ts';
import { type BoardRow, rowOf } from '../rules/board.ts';
import { isPlayedElsewhere, pointsTooLate } from '../rules/uploadMachine.ts';

/** What the player reads about own points of a round that do not count, if there are any. */
export function useLostNote(id: string, round: number, rows: readonly BoardRow[] | undefined, ownId: string) {
  const say = useText();
  const points = pointsNotifierProvider({ id });
  const isElsewhere = useProvider(points, (uploads) => isPlayedElsewhere(uploads, round));
  const late = useProvider(points, (uploads) => pointsTooLate(uploads, round, rowOf(rows, ownId)));
  if (isElsewhere) return say('twist.playedElsewhere');
  return late === 0 ? undefined : say('twist.tooLate', late);
}
