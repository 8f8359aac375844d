/** Where large files lie that are not part of the app. A build for the phone names it. */
const assetHost = import.meta.env.VITE_ASSET_HOST ?? '/sandbox/assets/';

/** `assetAddress('how_to/play_bgmi.mp4')` */
export const assetAddress = (path: string): string => assetHost + path;
