/** The host of large files that do not ship with the app. Set when building for the phone. */
const assetHost = import.meta.env.VITE_ASSET_HOST ?? '/sandbox/assets/';

/** `assetAddress('how_to/play_bgmi.mp4')` */
export const assetAddress = (path: string): string => assetHost + path;
