import type { AppLifePort } from '../appLife.ts';
import { followSetting, onPhoneEvent, record } from './phone.ts';

export const appLife: AppLifePort = {
  onForegroundChange: (tell) => {
    let was = true;
    return followSetting('isInForeground', true, (is) => {
      if (is !== was) tell(is);
      was = is;
    });
  },
  onBack: (tell) => onPhoneEvent('back', tell),
  leave: async () => record('life', 'leave'),
};
