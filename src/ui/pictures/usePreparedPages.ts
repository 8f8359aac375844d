import { useEffect, useEffectEvent, useRef } from 'react';
import { useNavigation } from '../../navigation/navigation.ts';
import type { PageName } from '../../navigation/pages.ts';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { type PictureName, preparePicture } from './Picture.tsx';

/**
 * Has the pages ready that a tap on this view may open, once there is nothing else to do: their code, and decoded the
 * `firstPictures` that the file of each screen names.
 */
export function usePreparedPages(...names: readonly (PageName | false)[]): void {
  const { prepare } = useNavigation();
  const kept = useRef<Promise<HTMLImageElement>[]>([]);
  const start = useEffectEvent(() => {
    for (const name of names) {
      if (!name) continue;
      prepare(name).then(({ firstPictures = [] }) =>
        kept.current.push(...firstPictures.map((picture) => preparePicture(picture as PictureName))),
      );
    }
  });
  useEffect(() => whileIdle(() => start()), []);
}
