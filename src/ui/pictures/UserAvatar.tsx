import { checksum } from '../../value/checksum.ts';
import { pictureAddress } from './Picture.tsx';
import css from './UserAvatar.module.css';

const WALLS = ['#8384ff', '#ff565d', '#0d99ff', '#f2b84b', '#2fb866', '#ffa602', '#34465f'];

/** The same colour for the same person, wherever he is shown. */
const wallOf = (userId: string) => WALLS[checksum(userId) % WALLS.length];

const FIGURE = pictureAddress('identity/avatars/avatar_half_2.webp');

interface UserAvatarProps {
  readonly userId: string;
  /** In `--px`. */
  readonly size?: number;
  /** For a screen reader, where the name does not stand beside it. */
  readonly label?: string;
}

export const UserAvatar = ({ userId, size = 46, label }: UserAvatarProps) => (
  <span
    className={css.disc}
    role="img"
    aria-label={label}
    aria-hidden={!label}
    // As a background the browser cuts it round while it paints. A picture in it would make two layers of the list.
    style={{
      width: `calc(${size} * var(--px))`,
      background: `${wallOf(userId)} url("${FIGURE}") center / cover`,
    }}
  />
);
