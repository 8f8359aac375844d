/*
 * Shows a player's name in a table row, through `PlayerSlug`, and puts a tag beside it when the
 * row is the player's own, as told by the caller.
 */
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { useText } from '../../ui/text/useText.tsx';
import { PlayerSlug } from './PlayerSlug.tsx';
import css from './tables.module.css';

interface NameCellProps {
  readonly userId: string;
  readonly isOwn: boolean;
}

export function NameCell({ userId, isOwn }: NameCellProps) {
  const say = useText();
  return (
    <span className={css.name}>
      <span>
        <PlayerSlug userId={userId} />
      </span>
      {isOwn && <b className={classes(surface.tag, css.you)}>{say('contest.you')}</b>}
    </span>
  );
}
