import { futureProvider } from '../../container/providers.ts';
import { httpProvider } from '../../platform/http.ts';
import { DOWNLOAD_HOST } from '../../services/config/hosts.ts';
import { newestFirst } from '../rules/bucketListing.ts';
import { readXml } from '../rules/readXml.ts';

/** Every version that can be installed, for staff. None without a host that lists them. */
export const publishedVersionsProvider = futureProvider(
  'publishedVersionsProvider',
  async (ref) => {
    if (!DOWNLOAD_HOST) return [];
    const { status, text } = await ref.read(httpProvider).get(DOWNLOAD_HOST);
    if (status !== 200) throw new Error(`The list of versions answers with ${status}`);
    return newestFirst(readXml(text));
  },
  { belongsTo: 'phone' },
);
