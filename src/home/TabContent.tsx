import { type ComponentType, memo, useEffect, useState } from 'react';
import { ErrorRetryView } from '../ui/lists/ErrorRetryView.tsx';
import type { HomeTabEntry } from './homeTabs.ts';

/** A tab whose code comes when it is opened for the first time. */
export const TabContent = memo(({ load }: Pick<HomeTabEntry, 'load'>) => {
  const [content, setContent] = useState<{ readonly View: ComponentType }>();
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    if (hasFailed) return;
    load?.().then(
      ({ default: View }) => setContent({ View }),
      () => setHasFailed(true),
    );
  }, [load, hasFailed]);

  if (hasFailed) return <ErrorRetryView onRetry={() => setHasFailed(false)} />;
  return content && <content.View />;
});
