import type { Contest } from '../contest.ts';

/**
 * Whether the contest belongs to a game that the viewer does not play, so that its page is no use to them.
 * Best-of-X contests, daily battles and running contests are shown to everybody.
 */
export const isOfAnotherGame = (
  { entry, format, mode, state, game }: Contest,
  ownGameTitle: string | undefined,
): boolean =>
  state !== 'planned' &&
  !entry &&
  format !== 'boX' &&
  mode !== 'dailyBattle' &&
  state !== 'live' &&
  game !== null &&
  ownGameTitle !== undefined &&
  game.id !== ownGameTitle;
