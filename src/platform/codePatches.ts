/** Repairs of the app's code that arrive without a new version. */
export interface CodePatchesPort {
  isAvailable(): Promise<boolean>;
  download(): Promise<void>;
}
