import { withFirstPictures } from '../../ui/pictures/withFirstPictures.ts';

const load = () => withFirstPictures(import('../../auth/device/AccountLock.tsx'));
let loading: ReturnType<typeof load> | undefined;

/** The start has it ready, so that home is never seen without the lock that it needs. */
export function loadAccountLock(): ReturnType<typeof load> {
  loading ??= load().catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
}
