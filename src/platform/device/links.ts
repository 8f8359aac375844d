/*
 * Brings links into the app and sends others out. The link that launched the app passes through
 * unlessOpenedBefore, while those that come later go straight to the listener.
 */
import { App } from '@capacitor/app';
import { AppLauncher } from '@capacitor/app-launcher';
import { Browser } from '@capacitor/browser';
import type { LinksPort } from '../links.ts';
import { unlessOpenedBefore } from '../unlessOpenedBefore.ts';
import { listen } from './listen.ts';

export const links: LinksPort = {
  initial: async () => unlessOpenedBefore((await App.getLaunchUrl())?.url),
  onLink: (listener) => listen(App.addListener('appUrlOpen', ({ url }) => listener(url))),
  canOpen: async (url) => (await AppLauncher.canOpenUrl({ url })).value,
  async open(url, mode) {
    // Any other mode leaves the app, and a refusal there comes back as a value, so it is turned
    // into an error.
    if (mode.startsWith('inApp')) await Browser.open({ url });
    else if (!(await AppLauncher.openUrl({ url })).completed)
      throw new Error('The phone has not opened the link');
  },
};
