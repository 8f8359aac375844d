export interface SystemBarsPort {
  /** The phone's own bars above and below the app. Games hide them; a swipe brings them back for a moment. */
  setVisible(isVisible: boolean): Promise<void>;
}
