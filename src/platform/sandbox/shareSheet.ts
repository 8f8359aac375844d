/*
 * Opens no sheet: the content is recorded, and a setting decides the result, success by default.
 */
import type { ShareResult, ShareSheetPort } from '../shareSheet.ts';
import { answerAs, record, setting } from './phone.ts';

export const shareSheet: ShareSheetPort = {
  share: (content) =>
    answerAs('shareSheet', () => {
      record('shared', content);
      return setting<ShareResult>('shareResult', 'success');
    }),
};
