import { createListeners } from '../../value/listeners.ts';
import type { KeyboardPort } from '../keyboard.ts';
import { record, subscribeToSetting } from './phone.ts';

const listeners = createListeners<[height: number]>();
let height = 0;

/** A keyboard that covers the lower part of the phone's screen; the app gets what is left, as on a phone. */
function raise(wanted: number): void {
  height = wanted;
  document.documentElement.style.setProperty('--keyboard', `${height}px`);
  const frame = document.getElementById('stage')?.parentElement;
  const keys = document.getElementById('sandbox-keyboard') ?? document.createElement('div');
  keys.id = 'sandbox-keyboard';
  keys.style.cssText = 'position:absolute;inset:auto 0 0;height:var(--keyboard);background:#3a4450';
  frame?.append(keys);
  // As a phone does.
  requestAnimationFrame(() => document.activeElement?.scrollIntoView({ block: 'nearest' }));
  listeners.notify(height);
}

/** The setting "keyboard" is the height that is covered: { "keyboard": 300 } raises it, 0 takes it away. */
subscribeToSetting('keyboard', 0, (wanted) => (wanted !== height ? raise(wanted) : undefined));

export const keyboard: KeyboardPort = {
  onHeightChange(listener) {
    listener(height);
    return listeners.subscribe(listener);
  },
  show: () => record('keyboard', 'show'),
};
