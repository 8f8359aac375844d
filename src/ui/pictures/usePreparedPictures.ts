import { useRef } from 'react';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { type PictureName, preparePicture } from './Picture.tsx';

/** Decodes pictures that a tap on this page may show, once it is idle, so that they appear together with the rest. */
export function usePreparedPictures(names: readonly PictureName[]): void {
  const kept = useRef(new Map<PictureName, Promise<HTMLImageElement>>());
  // A page that lies over this one needs the network for itself.
  useWhileOnTop(
    () =>
      whileIdle(() => {
        for (const name of names) if (!kept.current.has(name)) kept.current.set(name, preparePicture(name));
      }),
    names,
  );
}
