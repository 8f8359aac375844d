import { type ComponentType, memo, useEffect, useReducer, useState } from 'react';
import { ErrorRetryView } from '../ui/lists/ErrorRetryView.tsx';
import { type HomeTabName, homeTabs } from './homeTabs.ts';

const ready = new Map<HomeTabName, ComponentType>();

/** Fetches a tab's code, so that its first visit need not wait for it. */
export async function loadTab(name: HomeTabName): Promise<void> {
  const tab = await homeTabs[name].load?.();
  if (tab) ready.set(name, tab.default);
}

/** A tab that is built when it is opened for the first time. */
export const TabContent = memo(({ name }: { readonly name: HomeTabName }) => {
  const View = ready.get(name);
  const [hasFailed, setHasFailed] = useState(false);
  const [, look] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    if (View || hasFailed) return;
    loadTab(name).then(look, () => setHasFailed(true));
  }, [name, View, hasFailed]);

  if (View) return <View />;
  return hasFailed && <ErrorRetryView onRetry={() => setHasFailed(false)} />;
});
