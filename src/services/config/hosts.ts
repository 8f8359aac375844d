/** The house's web site. Its invitations open the app. */
export const LINK_HOST = import.meta.env.VITE_LINK_HOST ?? 'tarvelin.example';

/** The bucket with all published versions, with a slash at its end. A build for phones may come without one. */
export const DOWNLOAD_HOST =
  import.meta.env.VITE_DOWNLOAD_HOST ?? (__DEVICE__ ? undefined : 'https://download.tarvelin.example/');
