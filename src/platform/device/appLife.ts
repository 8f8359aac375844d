import { App } from '@capacitor/app';
import { createListeners } from '../../value/listeners.ts';
import type { AppLifePort } from '../appLife.ts';
import { listen } from './listen.ts';

const listeners = createListeners<[isInForeground: boolean]>();
let isInForeground: boolean | undefined;
App.getState().then(({ isActive }) => {
  isInForeground ??= isActive;
});
// The plug-in calls the app active again after each question of the phone, under which it has never been away.
App.addListener('appStateChange', ({ isActive }) => {
  if (isActive === isInForeground) return;
  isInForeground = isActive;
  listeners.notify(isActive);
});

export const appLife: AppLifePort = {
  onForegroundChange(listener) {
    if (isInForeground === false) listener(false);
    return listeners.subscribe(listener);
  },
  onBack: (listener) => listen(App.addListener('backButton', () => listener())),
  leave: () => App.minimizeApp(),
};
