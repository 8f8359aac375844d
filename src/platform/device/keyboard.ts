import { Keyboard } from '@capacitor/keyboard';
import type { KeyboardPort } from '../keyboard.ts';

export const keyboard: KeyboardPort = {
  onHeightChange(tell) {
    const handles = [
      Keyboard.addListener('keyboardWillShow', ({ keyboardHeight }) => tell(keyboardHeight)),
      Keyboard.addListener('keyboardWillHide', () => tell(0)),
    ];
    return () => {
      for (const handle of handles) handle.then((listener) => listener.remove());
    };
  },
  show: () => Keyboard.show(),
};
