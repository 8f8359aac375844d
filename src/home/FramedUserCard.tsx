/*
 * Puts a frame around UserCard and reports that the card was shown. The event goes out when the
 * card mounts, and a changed user does not send it again.
 */
import { useEffect } from 'react';
import { useContainer } from '../container/react.ts';
import { trackEvent } from '../services/analytics/analytics.ts';
import type { NamedUser } from '../user/PlayerName.tsx';
import css from './FramedUserCard.module.css';
import { UserCard } from './UserCard.tsx';

/** The signed-in player's card at the head of the menu. */
export function FramedUserCard({ user }: { user: NamedUser }) {
  const container = useContainer();
  useEffect(() => {
    trackEvent(container, 'userInfoPopUpShown');
  }, [container]);
  return (
    <div className={css.frame}>
      <UserCard user={user} />
    </div>
  );
}
