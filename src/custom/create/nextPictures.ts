import type { PictureName } from '../../ui/pictures/Picture.tsx';

/** What the steps after the first one begin with. */
export const nextPictures: readonly PictureName[] = [
  'custom/stall_game.svg',
  'custom/stall_time.svg',
  'custom/bronze.svg',
  'custom/silver.svg',
  'custom/gold.svg',
  'custom/platinum.svg',
  'custom/diamond.svg',
];
