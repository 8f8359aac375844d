import type { ComponentType } from 'react';
import { resolve } from '../navigation/addresses.ts';
import type { RouteName } from '../navigation/routes.ts';
import { type LoadScreen, screens } from './screens.ts';

const ready = new Map<RouteName, ComponentType>();
const underWay = new Map<RouteName, Promise<void>>();

const loaders: Partial<Record<RouteName, LoadScreen>> = screens;

/** The screen, if its code is there already. */
export const readyScreen = (name: RouteName): ComponentType | undefined => ready.get(name);

export function loadScreen(name: RouteName): Promise<void> {
  const known = underWay.get(name);
  if (known) return known;
  const fetch = loaders[name];
  if (!fetch) return Promise.reject(new Error(`"${name}" has no screen`));
  const load = fetch().then(
    ({ default: screen }) => {
      ready.set(name, screen);
    },
    (error) => {
      underWay.delete(name);
      throw error;
    },
  );
  underWay.set(name, load);
  return load;
}

/** For a page that may be opened soon. If this fails, the page itself says so when it is opened. */
export function prepareScreen(name: RouteName): void {
  loadScreen(resolve({ name, params: {} }).name).catch(() => {});
}
