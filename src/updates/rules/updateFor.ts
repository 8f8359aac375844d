/** "needed": the server refuses this build. */
export type Update = 'none' | 'offered' | 'needed';

/** Compares the installed version with the newest one. `minimum` is known once the server has refused the app. */
export function updateFor(build: string, latest?: number, minimum?: number): Update {
  const installed = /^\d+$/.test(build) ? Number(build) : Number.NaN;
  if (minimum !== undefined && !(installed >= minimum)) return 'needed';
  return installed < (latest ?? 0) ? 'offered' : 'none';
}
