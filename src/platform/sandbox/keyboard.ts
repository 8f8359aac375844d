import type { KeyboardPort } from '../keyboard.ts';
import { followSetting } from './phone.ts';

/** The setting "keyboard" is the height that is covered: { "keyboard": 300 } raises it, 0 takes it away. */
export const keyboard: KeyboardPort = {
  onHeightChange: (tell) => followSetting('keyboard', 0, tell),
};
