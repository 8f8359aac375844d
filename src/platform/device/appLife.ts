import { App } from '@capacitor/app';
import type { AppLifePort } from '../appLife.ts';
import { listen } from './listen.ts';

export const appLife: AppLifePort = {
  onForegroundChange: (listener) =>
    listen(App.addListener('appStateChange', ({ isActive }) => listener(isActive))),
  onBack: (listener) => listen(App.addListener('backButton', () => listener())),
  leave: () => App.minimizeApp(),
};
