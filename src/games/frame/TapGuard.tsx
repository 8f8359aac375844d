import { useEffect, useState } from 'react';
import css from './TapGuard.module.css';

const GUARDS_FOR_MS = 500;

/** For what takes the place of a game that has just ended: the player's last taps were meant for that, and do nothing. */
export function TapGuard() {
  const [isThere, setIsThere] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsThere(false), GUARDS_FOR_MS);
    return () => clearTimeout(timer);
  }, []);
  return isThere && <span className={css.guard} aria-hidden="true" />;
}
