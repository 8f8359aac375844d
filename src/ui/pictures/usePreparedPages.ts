import { useEffect, useEffectEvent, useRef } from 'react';
import { type Navigation, useNavigation } from '../../navigation/navigation.ts';
import type { PageName } from '../../navigation/pages.ts';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { type PictureName, preparePicture } from './Picture.tsx';

/**
 * Resolves once a page can be shown whole: its code is there, and its `firstPictures` are decoded. They stay so while the
 * caller keeps them.
 */
export async function preparePage({ prepare }: Navigation, name: PageName): Promise<HTMLImageElement[]> {
  const { firstPictures = [] } = await prepare(name);
  return Promise.all(firstPictures.map((picture) => preparePicture(picture as PictureName)));
}

/**
 * Has the pages ready that a tap on this view may open, once there is nothing else to do: their code, and decoded the
 * `firstPictures` that the file of each screen names.
 */
export function usePreparedPages(...names: readonly (PageName | false)[]): void {
  const navigation = useNavigation();
  const kept = useRef<Promise<HTMLImageElement[]>[]>([]);
  const start = useEffectEvent(() => {
    for (const name of names) if (name) kept.current.push(preparePage(navigation, name));
  });
  useEffect(() => whileIdle(() => start()), []);
}
