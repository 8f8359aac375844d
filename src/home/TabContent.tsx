import { type ComponentType, memo, useEffect, useReducer, useState } from 'react';
import { ErrorRetryView } from '../ui/lists/ErrorRetryView.tsx';
import { preparePicture } from '../ui/pictures/Picture.tsx';
import { type HomeTabName, homeTabs } from './homeTabs.ts';

interface ReadyTab {
  readonly View: ComponentType;
  /** Decoded for as long as they are kept here. */
  readonly pictures: readonly Promise<HTMLImageElement>[];
}

const ready = new Map<HomeTabName, ReadyTab>();

/** Fetches a tab's code and first pictures, so that its first visit need not wait for them. */
export async function loadTab(name: HomeTabName): Promise<void> {
  const tab = await homeTabs[name].load?.();
  if (tab) ready.set(name, { View: tab.default, pictures: tab.firstPictures.map(preparePicture) });
}

/** A tab that is built when it is opened for the first time. */
export const TabContent = memo(({ name }: { readonly name: HomeTabName }) => {
  const View = ready.get(name)?.View;
  const [hasFailed, setHasFailed] = useState(false);
  const [, look] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (View || hasFailed) return;
    loadTab(name).then(look, () => setHasFailed(true));
  }, [name, View, hasFailed]);

  if (View) return <View />;
  return hasFailed && <ErrorRetryView onRetry={() => setHasFailed(false)} />;
});
