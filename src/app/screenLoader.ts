import type { ComponentType } from 'react';
import type { PageName } from '../navigation/pages.ts';
import { loadTranslation } from '../services/translations.ts';
import { pages } from './allPages.ts';

/** Their texts are a part of the first scripts. All others wait for the whole translation. */
const FIRST_PAGES: readonly PageName[] = ['splash_widget', 'signIn', 'otp'];

const ready = new Map<PageName, ComponentType>();
const underWay = new Map<PageName, Promise<void>>();

/** Stands in for the pages that are still to be built. */
const missing = () => import('./MissingScreen.tsx');

/** The screen, if its code is there already. */
export const readyScreen = (name: PageName): ComponentType | undefined => ready.get(name);

export function loadScreen(name: PageName): Promise<void> {
  const known = underWay.get(name);
  if (known) return known;
  const { load = missing } = pages.rowOf(name);
  const loading = Promise.all([load(), !FIRST_PAGES.includes(name) && loadTranslation('en-US')]).then(
    ([{ default: screen }]) => {
      ready.set(name, screen);
    },
    (error) => {
      underWay.delete(name);
      throw error;
    },
  );
  underWay.set(name, loading);
  return loading;
}

/** For a page that may be opened soon. If this fails, the page itself says so when it is opened. */
export function prepareScreen(name: PageName): void {
  loadScreen(pages.resolve({ name, params: {} }).name).catch(() => {});
}
