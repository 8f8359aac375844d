export interface FingerprintIds {
  /** The same for this phone every time. */
  readonly visitorId: string;
  /** Names this one identification, for whoever looks into a case. */
  readonly requestId: string;
}

/** The service that tells one phone from another, also after a new installation. */
export interface FingerprintPort {
  init(options: {
    readonly token: string;
    readonly endpoint: string;
    readonly region: string;
  }): Promise<void>;
  get(): Promise<FingerprintIds>;
}

/** The service's own failures, which may pass. */
export class FingerprintClientError extends Error {
  override readonly name = 'FingerprintClientError';
}
