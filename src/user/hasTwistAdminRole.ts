import type { TarvelinUser } from '../models/user.ts';

/** Staff who run the live tournaments. */
export const hasTwistAdminRole = (user: TarvelinUser | null): boolean =>
  user?.tags?.includes('twist_admin') ?? false;
