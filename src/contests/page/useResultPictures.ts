/*
 * Has the pictures of the result ready before the result itself arrives. They are asked for only
 * while a contest that the player has entered is under review; otherwise the list is empty.
 */
import { useMemo } from 'react';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { usePreparedPictures } from '../../ui/pictures/usePreparedPictures.ts';
import type { Contest } from '../contest.ts';
import { mapArt, mapOf } from '../rules/maps.ts';

const RESULTS: readonly PictureName[] = [
  'people/peek_joy.svg',
  'people/peek_calm.svg',
  'things/cup.svg',
  'contest/referee.svg',
  'contest/disqualified.svg',
  'hall_of_fame/hos_user_card.webp',
  'things/warning.svg',
  'things/ban.svg',
  'things/headset.svg',
];

/** Loads the pictures of all possible results while the player's contest is checked. */
export function useResultPictures(contest: Contest): void {
  const isAwaited = contest.state === 'review' && contest.entry !== null;
  const { side } = mapArt(mapOf(contest));
  // The hook has to run on every render, so the condition sits inside the list. The memo keeps the
  // same array until the condition or the map's picture changes.
  usePreparedPictures(useMemo(() => (isAwaited ? [...RESULTS, side] : []), [isAwaited, side]));
}
