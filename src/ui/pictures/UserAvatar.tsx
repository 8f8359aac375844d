import { checksum } from '../../value/checksum.ts';
import { Picture } from './Picture.tsx';
import css from './UserAvatar.module.css';

const WALLS = ['#8384ff', '#ff565d', '#0d99ff', '#f2b84b', '#2fb866', '#ffa602', '#34465f'];

/** The same colour for the same person, wherever he is shown. */
const wallOf = (userId: string) => WALLS[checksum(userId) % WALLS.length];

interface UserAvatarProps {
  readonly userId: string;
  /** In `--px`. */
  readonly size?: number;
  /** For a screen reader, where the name does not stand beside it. */
  readonly label?: string;
}

export const UserAvatar = ({ userId, size = 46, label }: UserAvatarProps) => (
  <span className={css.disc} style={{ width: `calc(${size} * var(--px))`, background: wallOf(userId) }}>
    <Picture name="identity/avatars/avatar_half_2.webp" className={css.figure} label={label} />
  </span>
);
