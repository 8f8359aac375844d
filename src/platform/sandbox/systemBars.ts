import type { SystemBarsPort } from '../systemBars.ts';
import { answerAs, record } from './phone.ts';

export const systemBars: SystemBarsPort = {
  setVisible: (isVisible) => answerAs('systemBars', () => record('systemBars', isVisible)),
};
