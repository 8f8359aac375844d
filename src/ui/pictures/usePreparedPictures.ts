import { useEffect, useRef } from 'react';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { type PictureName, preparePicture } from './Picture.tsx';

/**
 * Decodes what a tap on this view may bring up, once there is nothing else to do: fetched only then, it would come when
 * all else stands there already. `names` stays the same list.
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
