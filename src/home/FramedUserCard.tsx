import { useEffect } from 'react';
import { useContainer } from '../container/react.ts';
import { analyticsServiceProvider } from '../services/analytics.ts';
import css from './FramedUserCard.module.css';
import { type NamedUser, UserCard } from './UserCard.tsx';

/** The signed-in player's card at the head of the menu. */
export function FramedUserCard({ user }: { user: NamedUser }) {
  const container = useContainer();
  useEffect(() => {
    container.read(analyticsServiceProvider).trackEvent('userInfoPopUpShown');
  }, [container]);
  return (
    <div className={css.frame}>
      <UserCard user={user} />
    </div>
  );
}
