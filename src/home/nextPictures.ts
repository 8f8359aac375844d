import type { PictureName } from '../ui/pictures/Picture.tsx';
import { menuRows } from './menu/menuRows.ts';

/** What the menu, a contest's drawer and the daily rewards begin with. */
export const nextPictures: readonly PictureName[] = [
  'places/drawer.webp',
  'things/cup.svg',
  ...menuRows.filter(({ role }) => !role).map(({ picture }) => picture),
  'people/peek_keen.svg',
  'people/peek_sad.svg',
  'places/earn.webp',
  'places/lunch.webp',
  'rewards/hungry.svg',
];
