import type { OrientationPort } from '../orientation.ts';
import { answerAs, record } from './phone.ts';

const followers = new Set<(orientation: 'portrait' | 'landscape') => void>();

/** The stage's styles read this; a browser window cannot be turned. */
function turn(orientation: 'portrait' | 'landscape'): void {
  document.documentElement.dataset.phone = orientation;
  for (const tell of [...followers]) tell(orientation);
}

turn('portrait');

const present = () => (document.documentElement.dataset.phone === 'landscape' ? 'landscape' : 'portrait');

export const orientation: OrientationPort = {
  allow: (wanted) =>
    answerAs('orientation', () => {
      record('orientation', wanted);
      if (wanted !== 'any' && wanted !== present()) turn(wanted);
    }),
  follow(tell) {
    followers.add(tell);
    tell(present());
    return () => followers.delete(tell);
  },
};
