import { useEffect, useRef } from 'react';
import { whileIdle } from '../services/whileIdle.ts';
import { type PictureName, preparePicture } from '../ui/pictures/Picture.tsx';
import { menuRows } from './menu/menuRows.ts';

/** What the menu, a contest's drawer and the daily rewards begin with. */
const NEXT_PICTURES: readonly PictureName[] = [
  'places/drawer.webp',
  'things/cup.svg',
  ...menuRows.filter(({ role }) => !role).map(({ picture }) => picture),
  'people/peek_keen.svg',
  'people/peek_sad.svg',
  'places/earn.webp',
  'places/lunch.webp',
  'rewards/hungry.svg',
];

/** Decodes what a tap on home may bring up: fetched only then, it would come when all else stands there already. */
export function useNextPictures(): void {
  const kept = useRef<readonly Promise<HTMLImageElement>[]>([]);
  useEffect(
    () =>
      whileIdle(() => {
        kept.current = NEXT_PICTURES.map(preparePicture);
      }),
    [],
  );
}
