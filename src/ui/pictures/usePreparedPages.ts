import { useRef } from 'react';
import { type Navigation, useNavigation, useWhileOnTop } from '../../navigation/navigation.ts';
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
 * Has the pages ready that a tap on this one may open, once it is idle: their code, and decoded the `firstPictures` that
 * the file of each screen names.
 */
export function usePreparedPages(...names: readonly (PageName | false)[]): void {
  const navigation = useNavigation();
  const kept = useRef(new Map<PageName, Promise<HTMLImageElement[]>>());
  // A page that lies over this one needs the network for itself.
  useWhileOnTop(() =>
    whileIdle(() => {
      for (const name of names)
        if (name && !kept.current.has(name)) kept.current.set(name, preparePage(navigation, name));
    }),
  );
}
