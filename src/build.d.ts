/** True in the build for the phone, false in the one that runs against the sandbox. */
declare const __DEVICE__: boolean;

interface ImportMetaEnv {
  readonly VITE_MONITORING_TOKEN?: string;
  readonly VITE_MONITORING_APP?: string;
  readonly VITE_API_BASE_ADDRESS?: string;
  readonly VITE_ASSET_HOST?: string;
  readonly VITE_FINGERPRINT_TOKEN?: string;
  readonly VITE_SUPPORT_ADDRESS?: string;
  readonly VITE_COMMUNITY_CHAT?: string;
  readonly VITE_LINK_HOST?: string;
  readonly VITE_DOWNLOAD_HOST?: string;
  readonly VITE_INSTAGRAM?: string;
  readonly VITE_DISCORD?: string;
  readonly VITE_YOUTUBE?: string;
  readonly VITE_TWITTER?: string;
  readonly VITE_PAYMENT_MERCHANT?: string;
  readonly VITE_PAYMENT_CLIENT?: string;
  readonly VITE_PAYMENT_ENVIRONMENT?: string;
}
/** True in tests: a contest's field that its request has not asked for cannot be read. */
declare const __CHECKS_READS__: boolean;
