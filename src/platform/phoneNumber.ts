export interface PhoneNumberPort {
  /** Lets the player pick one of the phone's own numbers. Nothing when they would rather type. */
  pick(): Promise<string | undefined>;
  /** Text messages that the player lets the app read, from now on. */
  onMessage(listener: (message: string) => void): () => void;
}
