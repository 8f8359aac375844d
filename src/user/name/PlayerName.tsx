/*
 * Writes a username followed by its tag, as in Kabir#12; a null tag leaves out the sign too.
 */
import type { TarvelinUser } from '../../models/user.ts';
import css from './PlayerName.module.css';

export type NamedUser = Pick<TarvelinUser, 'username' | 'tag'>;

export const PlayerName = ({ user: { username, tag } }: { user: NamedUser }) => (
  <>
    {username}
    {tag !== null && <span className={css.tag}>#{tag}</span>}
  </>
);
