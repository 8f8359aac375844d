/** The key of all providers that hold something of one contest. */
export interface ContestKey {
  readonly id?: string | undefined;
  /** Only for a contest that does not exist yet. */
  readonly configId?: string | undefined;
}

/** Leaves out what the id makes needless, so that all callers get the same member of a family. */
export const contestKey = ({ id, configId }: ContestKey): ContestKey =>
  id ? { id } : { configId: configId || undefined };
