/*
 * Turns the keyboard's two events into one stream of heights, where 0 means that it is about to
 * hide. One function stops both listeners.
 */
import { Keyboard } from '@capacitor/keyboard';
import type { KeyboardPort } from '../keyboard.ts';
import { listen } from './listen.ts';

export const keyboard: KeyboardPort = {
  onHeightChange(listener) {
    const stops = [
      listen(Keyboard.addListener('keyboardWillShow', ({ keyboardHeight }) => listener(keyboardHeight))),
      listen(Keyboard.addListener('keyboardWillHide', () => listener(0))),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  },
  show: () => Keyboard.show(),
};
