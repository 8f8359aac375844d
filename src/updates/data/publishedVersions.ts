import { futureProvider } from '../../container/providers.ts';
import { httpProvider } from '../../platform/http.ts';
import { newestFirst } from '../rules/bucketListing.ts';
import { readXml } from '../rules/readXml.ts';

/** Ends with a slash. */
export const DOWNLOAD_HOST = import.meta.env.VITE_DOWNLOAD_HOST ?? 'https://download.tarvelin.example/';

/** Every version that can be installed, for staff. */
export const publishedVersionsProvider = futureProvider(
  'publishedVersionsProvider',
  async (ref) => {
    const { status, text } = await ref.read(httpProvider).get(DOWNLOAD_HOST);
    if (status !== 200) throw new Error(`The list of versions answers with ${status}`);
    return newestFirst(readXml(text));
  },
  { belongsTo: 'phone' },
);
