import { useContainer } from '../container/react.ts';
import type { TarvelinUser } from '../models/user.ts';
import { classes } from '../ui/classes.ts';
import { GlyphKey } from '../ui/GlyphKey.tsx';
import { Picture } from '../ui/Picture.tsx';
import text from '../ui/text.module.css';
import { showEditUserPopup } from './showEditUserPopup.tsx';
import css from './UserCard.module.css';

export type NamedUser = Pick<TarvelinUser, 'username' | 'tag'>;

/** The player with his name, and the way to change it. */
export function UserCard({ user: { username, tag } }: { user: NamedUser }) {
  const container = useContainer();
  return (
    <>
      <div className={css.scene}>
        <Picture name="places/drawer.webp" className={css.place} />
        <GlyphKey
          glyph="edit"
          label="Edit"
          event="userCardEditTapped"
          className={css.edit}
          onTap={() => showEditUserPopup(container)}
        />
      </div>
      <h2 className={classes(text.title, css.name)}>
        {username}
        {tag !== null && <span>#{tag}</span>}
      </h2>
    </>
  );
}
