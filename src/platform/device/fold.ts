import type { FoldPort } from '../fold.ts';

const SIGNS = '(horizontal-viewport-segments: 2), (vertical-viewport-segments: 2), (device-posture: folded)';

export const fold: FoldPort = {
  subscribe(listener) {
    const signs = matchMedia(SIGNS);
    const look = () => listener(signs.matches);
    look();
    signs.addEventListener('change', look);
    return () => signs.removeEventListener('change', look);
  },
};
