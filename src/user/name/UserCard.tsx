import { useEffect } from 'react';
import { useContainer } from '../../container/react.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { EditUserKey } from './EditUserKey.tsx';
import { type NamedUser, PlayerName } from './PlayerName.tsx';
import css from './UserCard.module.css';

/** The signed-in player with their name, and the way to change it. */
export function UserCard({ user }: { user: NamedUser }) {
  const container = useContainer();
  useEffect(() => {
    trackEvent(container, 'userInfoPopUpShown');
  }, [container]);
  return (
    <div className={css.card}>
      <div className={css.scene}>
        <Picture name="places/drawer.webp" className={css.place} />
        <EditUserKey className={css.edit} />
      </div>
      <h2 className={classes(text.title, css.name)}>
        <PlayerName user={user} />
      </h2>
    </div>
  );
}
