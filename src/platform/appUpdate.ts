/** What happens on the way from an address to the phone's installer. */
export interface AppUpdateEvent {
  readonly kind:
    | 'DOWNLOADING'
    | 'INSTALLING'
    | 'ALREADY_RUNNING_ERROR'
    | 'PERMISSION_NOT_GRANTED_ERROR'
    | 'INTERNAL_ERROR'
    | 'DOWNLOAD_ERROR'
    /** The package is no newer version of this app, or has another signer. */
    | 'CHECKSUM_ERROR';
  /** While it downloads, how much is there, in percent. */
  readonly value?: string;
}

export interface AppUpdatePort {
  /**
   * Loads a package and has the phone install it. If the player accepts, the phone closes the app. Resolves when
   * they decline, or after a failure was reported.
   */
  execute(address: string, onEvent: (event: AppUpdateEvent) => void): Promise<void>;
}
