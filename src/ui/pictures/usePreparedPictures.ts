import { useEffect, useRef } from 'react';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { type PictureName, preparePicture } from './Picture.tsx';

/**
 * Decodes pictures that a tap on this view may show, when the page is idle, so that they appear together with the rest.
 * `names` must be the same list at each render.
 */
export function usePreparedPictures(names: readonly PictureName[]): void {
  const kept = useRef<readonly Promise<HTMLImageElement>[]>([]);
  useEffect(
    () =>
      whileIdle(() => {
        kept.current = names.map(preparePicture);
      }),
    [names],
  );
}
