import { Share } from '@capacitor/share';
import type { ShareSheetPort } from '../shareSheet.ts';

export const shareSheet: ShareSheetPort = {
  async share({ subject, text }) {
    if (!(await Share.canShare()).value) return 'unavailable';
    try {
      await Share.share({ title: subject, text });
      return 'success';
    } catch (error) {
      // The plug-in reports a sheet that the user closed as an error.
      if (/cancel|dismiss|abort/i.test(String(error))) return 'dismissed';
      throw error;
    }
  },
};
