import type { CashBattle } from '../../models/cashBattle.ts';

/**
 * Whether the contest belongs to a game that the viewer does not play, so that its page is no use to him.
 * Best-of-X contests, daily battles and running contests are shown to everybody.
 */
export const isOfAnotherGame = (
  { currentUser, config, mode, state, gameTitle }: CashBattle,
  ownGameTitle: string | undefined,
): boolean =>
  !currentUser &&
  config.format !== 'boX' &&
  mode !== 'dailyBattle' &&
  state !== 'live' &&
  gameTitle !== null &&
  ownGameTitle !== undefined &&
  gameTitle.id !== ownGameTitle;
