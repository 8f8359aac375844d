/*
 * Shows a scene with the key for editing, and the player's name as a heading below it. The user is
 * passed only to PlayerName; the edit key gets nothing but its class.
 */
import { classes } from '../ui/classes.ts';
import { Picture } from '../ui/pictures/Picture.tsx';
import text from '../ui/text/text.module.css';
import { EditUserKey } from '../user/EditUserKey.tsx';
import { type NamedUser, PlayerName } from '../user/PlayerName.tsx';
import css from './UserCard.module.css';

/** The player with his name, and the way to change it. */
export function UserCard({ user }: { user: NamedUser }) {
  return (
    <>
      <div className={css.scene}>
        <Picture name="places/drawer.webp" className={css.place} />
        <EditUserKey className={css.edit} />
      </div>
      <h2 className={classes(text.title, css.name)}>
        <PlayerName user={user} />
      </h2>
    </>
  );
}
