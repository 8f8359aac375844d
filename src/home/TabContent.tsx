import { type ComponentType, useEffect, useState } from 'react';
import { classes } from '../ui/classes.ts';
import { ErrorRetryView } from '../ui/lists/ErrorRetryView.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import type { HomeTabEntry } from './homeTabs.ts';
import css from './TabContent.module.css';

/** A tab whose code comes when it is opened for the first time. */
export function TabContent({ label, load }: HomeTabEntry) {
  const say = useText();
  const [content, setContent] = useState<{ readonly View: ComponentType }>();
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    if (!load || hasFailed) return;
    load().then(
      ({ default: View }) => setContent({ View }),
      () => setHasFailed(true),
    );
  }, [load, hasFailed]);

  if (content) return <content.View />;
  if (hasFailed) return <ErrorRetryView onRetry={() => setHasFailed(false)} />;
  return load ? null : <h1 className={classes(text.title, text.inked, css.title)}>{say(label)}</h1>;
}
