import { App } from '@capacitor/app';
import type { AppLifePort } from '../appLife.ts';
import { listen } from './listen.ts';

export const appLife: AppLifePort = {
  onForegroundChange: (tell) => listen(App.addListener('appStateChange', ({ isActive }) => tell(isActive))),
  onBack: (tell) => listen(App.addListener('backButton', () => tell())),
  leave: () => App.minimizeApp(),
};
