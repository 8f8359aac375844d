import type { FoldPort } from '../fold.ts';

const SIGNS = '(horizontal-viewport-segments: 2), (vertical-viewport-segments: 2), (device-posture: folded)';

export const fold: FoldPort = {
  follow(tell) {
    const signs = matchMedia(SIGNS);
    const look = () => tell(signs.matches);
    look();
    signs.addEventListener('change', look);
    return () => signs.removeEventListener('change', look);
  },
};
