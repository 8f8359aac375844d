import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import { KABIR } from '../accounts/players.ts';
import type { World } from '../world.ts';

/** The first account has come every day for more than a week. */
export const seedCalendars = (world: World): void =>
  world.calendars.set(accountWithPhone(world, KABIR).id, 10);
