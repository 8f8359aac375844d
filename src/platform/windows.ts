export interface Hold {
  readonly hadToWait: boolean;
  readonly release: () => void;
}

/** A browser can show the app in several windows, which share what the phone keeps. */
export interface WindowsPort {
  /** Different in each window, and the same after a reload. */
  readonly ownName: string;
  /** Waits until no other window holds the name. One that is closed holds nothing any more. */
  hold(name: string): Promise<Hold>;
}
