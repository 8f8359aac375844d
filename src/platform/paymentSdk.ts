export interface PaymentSdkCall {
  readonly method: string;
  /** JSON, as the SDK wrote it. */
  readonly data: string;
}

/** The payment provider's own checkout, which covers the app while it is open. */
export interface PaymentSdkPort {
  isInitialised(): Promise<boolean>;
  /** Done when the SDK calls "initiate_result". */
  initiate(payload: object): Promise<void>;
  /** Opens the checkout of an order. The result comes with the call "process_result". */
  process(payload: object): Promise<void>;
  /** Hands on a press of Back. True when the checkout has taken it. */
  onBackPress(): Promise<boolean>;
  onCall(listener: (call: PaymentSdkCall) => void): () => void;
}
