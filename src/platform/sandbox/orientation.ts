import { createListeners } from '../../value/listeners.ts';
import type { Orientation, OrientationPort } from '../orientation.ts';
import { answerAs, record } from './phone.ts';

const listeners = createListeners<[Orientation]>();

/** The stage's styles read this; a browser window cannot be turned. */
function turn(orientation: Orientation): void {
  document.documentElement.dataset.phone = orientation;
  listeners.notify(orientation);
}

turn('portrait');

const present = () => (document.documentElement.dataset.phone === 'landscape' ? 'landscape' : 'portrait');

export const orientation: OrientationPort = {
  allow: (wanted) =>
    answerAs('orientation', () => {
      record('orientation', wanted);
      if (wanted !== 'any' && wanted !== present()) turn(wanted);
    }),
  subscribe(listener) {
    listener(present());
    return listeners.subscribe(listener);
  },
};
