import { useProvider } from '../../container/react.ts';
import { useText } from '../../ui/text/useText.tsx';
import { pointsNotifierProvider } from '../data/points.ts';
import { type BoardRow, rowOf } from '../rules/board.ts';
import { pointsTooLate, refusalIn } from '../rules/uploadMachine.ts';

/** What the player reads about own points of a round that do not count, if there are any. */
export function useLostNote(id: string, round: number, rows: readonly BoardRow[] | undefined, ownId: string) {
  const say = useText();
  const points = pointsNotifierProvider({ id });
  const refusal = useProvider(points, (uploads) => refusalIn(uploads, round));
  const late = useProvider(points, (uploads) => pointsTooLate(uploads, round, rowOf(rows, ownId)));
  return refusal ?? (late === 0 ? undefined : say('twist.tooLate', late));
}
