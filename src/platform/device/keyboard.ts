import { Keyboard } from '@capacitor/keyboard';
import type { KeyboardPort } from '../keyboard.ts';
import { listen } from './listen.ts';

export const keyboard: KeyboardPort = {
  onHeightChange(tell) {
    const stops = [
      listen(Keyboard.addListener('keyboardWillShow', ({ keyboardHeight }) => tell(keyboardHeight))),
      listen(Keyboard.addListener('keyboardWillHide', () => tell(0))),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  },
  show: () => Keyboard.show(),
};
