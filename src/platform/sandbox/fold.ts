import type { FoldPort } from '../fold.ts';
import { followSetting } from './phone.ts';

export const fold: FoldPort = { follow: (tell) => followSetting('hinge', false, tell) };
