import { CapacitorHttp } from '@capacitor/core';
import type { TimeSourcePort } from '../timeSource.ts';

/** A web view cannot ask a time server, but the backend dates its answers. */
export const timeSource: TimeSourcePort = {
  cutToMs: 1000,
  async ask() {
    const url = `${import.meta.env.VITE_API_BASE_ADDRESS}/`;
    // Any answer has a date, a refusal too. Asked with HEAD, Android would throw the refusal away.
    const { headers } = await CapacitorHttp.get({ url, connectTimeout: 5000, readTimeout: 5000 });
    const date = Object.entries(headers).find(([name]) => name.toLowerCase() === 'date')?.[1];
    const time = Date.parse(date ?? '');
    if (Number.isNaN(time)) throw new Error('The answer has no date');
    return time;
  },
  onSet: () => () => {},
};
