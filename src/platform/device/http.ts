import { CapacitorHttp } from '@capacitor/core';
import { createHttp, sendSoon } from '../http.ts';

const TIMEOUT_MS = 10_000;

export const http = createHttp(
  sendSoon,
  // Other hosts do not answer the app's pages, but they do answer the phone.
  async (url) => {
    const options = {
      url,
      responseType: 'text',
      connectTimeout: TIMEOUT_MS,
      readTimeout: TIMEOUT_MS,
    } as const;
    const { status, data } = await CapacitorHttp.get(options);
    return { status, text: String(data) };
  },
);
