import { KABIR } from '../accounts/players.ts';
import { whoHas } from '../whoHas.ts';
import type { World } from '../world.ts';

/** The first account has come every day for more than a week. */
export const seedCalendars = (world: World): void => world.calendars.set(whoHas(world, KABIR).id, 10);
