import type { FoldPort } from '../fold.ts';
import { subscribeToSetting } from './phone.ts';

export const fold: FoldPort = { subscribe: (listener) => subscribeToSetting('hinge', false, listener) };
