import type { CashBattleUser } from '../../models/cashBattle.ts';
import { tells } from '../../models/kit/partial.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import css from './DeductedPointsNote.module.css';

/** Whether a game of this player was cancelled that had brought points. Lists do not tell the games. */
export const hasDeductedPoints = (entry: CashBattleUser | null): entry is CashBattleUser =>
  entry !== null &&
  entry.totalPointsDeducted >= 1 &&
  (!tells(entry, 'gameSessionsv3') || entry.gameSessionsv3.length > 0);

/** Says what cancelled games have cost the player, and leads to them. */
export function DeductedPointsNote({ contest, entry }: { contest: Contest; entry: CashBattleUser }) {
  const say = useText();
  const navigation = useNavigation();
  const open = () => navigation.push('contestTransparencyScreen', { id: contest.id, userID: entry.user.id });
  return (
    <TrackedTapArea hasText className={classes(surface.cut, css.note)} onTap={open}>
      <Picture name="svgs/cancelled_warning.svg" className={css.sign} />
      <span>{say('contest.proof.deducted', entry.totalPointsDeducted)}</span>
    </TrackedTapArea>
  );
}
