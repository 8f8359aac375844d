/*
 * Shows a player's avatar, wrapped in a grey style with a mark on it if they were disqualified.
 */
import type { CashBattleUser } from '../../models/cashBattle.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { UserAvatar } from '../../ui/pictures/UserAvatar.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './DisqualifiedAvatar.module.css';

/** A player; whoever was disqualified is shown in grey. */
export function DisqualifiedAvatar({ user, size }: { user: CashBattleUser; size: number }) {
  const say = useText();
  // The presence of `dqData` decides, not its `banned` field. The mark below has a label because
  // grey alone tells a screen reader nothing.
  if (!user.dqData) return <UserAvatar userId={user.user.id} size={size} />;
  return (
    <span className={css.disqualified}>
      <UserAvatar userId={user.user.id} size={size} />
      <Picture
        name="contest/disqualified.svg"
        label={say.plain('contest.disqualified')}
        className={css.mark}
      />
    </span>
  );
}
