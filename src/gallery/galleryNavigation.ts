/*
 * Answers the app's calls for navigation without going anywhere: pushes resolve with nothing, and
 * pop says that nothing was closed.
 */
import type { Navigation } from '../navigation/navigation.ts';

/** The gallery has one page. */
export const galleryNavigation: Navigation = {
  go() {},
  push: async () => undefined,
  pushView: async () => undefined,
  open: async () => false,
  replace() {},
  pop: () => false,
  popOrGoHome() {},
  isOnTop: () => true,
  coverBackKey: () => () => {},
  // This promise never settles, so whatever awaits it does not go on.
  prepare: () => new Promise(() => {}),
  drawAhead: () => () => {},
};
