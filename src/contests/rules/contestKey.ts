/** By which the state of a contest is found. */
export interface ContestKey {
  readonly id?: string | undefined;
  /** Only for a contest that does not exist yet. */
  readonly configId?: string | undefined;
}

/** Who knows a contest's id and who knows more besides get the same member of a family. */
export const contestKey = ({ id, configId }: ContestKey): ContestKey =>
  id ? { id } : { configId: configId || undefined };
