import { Clipboard } from '@capacitor/clipboard';
import type { ClipboardPort } from '../clipboard.ts';

export const clipboard: ClipboardPort = {
  write: (text) => Clipboard.write({ string: text }),
};
