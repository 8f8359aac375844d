/** An action that has been sent, and whose outcome is not known yet. */
export interface OpenAction {
  /** What was known when it was sent, as its owner has written it. */
  readonly known: string;
  /** In milliseconds since 1970. */
  readonly since: number;
}

/** "free": it may be sent. */
export type Opened =
  | { readonly kind: 'free' }
  /** Another window has just done the same. */
  | { readonly kind: 'waited' }
  /** An earlier run of the app has left one open. */
  | { readonly kind: 'left'; readonly action: OpenAction };

/** Kept on the phone, so that the next run of the app knows what this one has begun. */
export interface Journal {
  /** What an earlier run has left open. */
  find(name: string): OpenAction | undefined;
  /**
   * Notes an action before it is sent. Waits as long as another window does the same one. `seen`: what the caller
   * knows to be open.
   */
  open(name: string, known: string, seen?: string): Promise<Opened>;
  /** Removes the entry once the end is known. With `known` it stays for the next attempt. */
  close(name: string, known?: string): void;
}
