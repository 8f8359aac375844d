/*
 * Lists the pictures that may be needed once a review ends, or none for onlookers and for contests
 * in other states.
 */
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import type { Contest } from '../contest.ts';
import { mapArt, mapOf } from '../rules/maps.ts';

/**
 * Good and bad outcomes stand side by side, since a contest in review does not yet tell which will
 * follow. The map's picture is added per contest.
 */
const AFTER_REVIEW: readonly PictureName[] = [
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

/** What the end of its review brings to a player's contest. */
export const nextPictures = (contest: Contest): readonly PictureName[] =>
  contest.state === 'review' && contest.entry ? [...AFTER_REVIEW, mapArt(mapOf(contest)).side] : [];
