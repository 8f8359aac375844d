import type { ComponentType } from 'react';
import type { PageName, ScreenCode } from '../../navigation/pages.ts';
import { loadTranslation } from '../../services/language/translations.ts';
import { pages } from './allPages.ts';

const ready = new Map<PageName, ScreenCode>();
/** Its texts come with those of sign-in. All other pages need the whole translation. */
const NEEDS_NO_TEXTS: PageName = 'otp';
const underWay = new Map<PageName, Promise<ScreenCode>>();

/** The screen, if its code is there already. */
export const readyScreen = (name: PageName): ComponentType | undefined => ready.get(name)?.default;

/** For screens that are part of the start script. */
export const addScreen = (name: PageName, screen: ComponentType) => ready.set(name, { default: screen });

export async function loadScreen(name: PageName): Promise<ScreenCode> {
  const known = ready.get(name) ?? underWay.get(name);
  if (known) return known;
  const { load } = pages.rowOf(name);
  const loading = Promise.all([load!(), name !== NEEDS_NO_TEXTS && loadTranslation('en-US')]).then(
    ([screen]) => {
      ready.set(name, screen);
      return screen;
    },
    (error) => {
      underWay.delete(name);
      throw error;
    },
  );
  underWay.set(name, loading);
  return loading;
}

/** Loads a page that may be opened soon. If this fails, the page tries again when it is opened. */
export const prepareScreen = (name: PageName): Promise<ScreenCode> =>
  new Promise((resolve) =>
    requestIdleCallback(() => loadScreen(pages.resolve({ name, params: {} }).name).then(resolve, () => {})),
  );
