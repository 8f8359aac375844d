import { checksum } from '../../value/checksum.ts';
import { pictureAddress } from './Picture.tsx';
import css from './UserAvatar.module.css';

const BACKGROUNDS = ['#8384ff', '#ff565d', '#0d99ff', '#f2b84b', '#2fb866', '#ffa602', '#34465f'];

/** Always the same colour for the same player. */
const backgroundOf = (userId: string) => BACKGROUNDS[checksum(userId) % BACKGROUNDS.length];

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
    // A background, since an image element with round corners would cost the list another layer.
    style={{
      width: `calc(${size} * var(--px))`,
      background: `${backgroundOf(userId)} url("${FIGURE}") center / cover`,
    }}
  />
);
