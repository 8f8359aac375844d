/** True in the build for the phone, false in the one that runs against the sandbox. */
declare const __DEVICE__: boolean;

interface ImportMetaEnv {
  readonly VITE_MONITORING_TOKEN?: string;
  readonly VITE_MONITORING_APP?: string;
  /** Any page of a server whose clock is right. */
  readonly VITE_TIME_ADDRESS?: string;
}
