export interface FingerprintIds {
  /** The same for this phone every time. */
  readonly visitorId: string;
  /** Identifies this request, for investigations. */
  readonly requestId: string;
}

/** The service that recognises a phone, also after a new installation. */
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
