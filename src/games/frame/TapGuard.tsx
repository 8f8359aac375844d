import { useEffect, useState } from 'react';
import css from './TapGuard.module.css';

const GUARDS_FOR_MS = 500;

/** Covers the page that follows a game for a moment, so that the player's last taps do nothing there. */
export function TapGuard() {
  const [isThere, setIsThere] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsThere(false), GUARDS_FOR_MS);
    return () => clearTimeout(timer);
  }, []);
  return isThere && <span className={css.guard} aria-hidden="true" />;
}
