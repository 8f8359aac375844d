/*
 * Locks the screen's orientation and reports it as one of two kinds, whichever way up the phone is
 * held.
 */
import { ScreenOrientation } from '@capacitor/screen-orientation';
import type { Orientation, OrientationPort } from '../orientation.ts';
import { listen } from './listen.ts';

const locks = { portrait: 'portrait-primary', landscape: 'landscape-primary', any: 'any' } as const;

/**
 * "landscape-primary" and "landscape-secondary" both count as landscape; everything else is
 * portrait.
 */
const kindOf = (type: string): Orientation => (type.startsWith('landscape') ? 'landscape' : 'portrait');

export const orientation: OrientationPort = {
  allow: (orientation) => ScreenOrientation.lock({ orientation: locks[orientation] }),
  subscribe(listener) {
    // The plug-in tells only of changes, so the listener first gets the present state.
    listener(kindOf(screen.orientation.type));
    return listen(
      ScreenOrientation.addListener('screenOrientationChange', ({ type }) => listener(kindOf(type))),
    );
  },
};
