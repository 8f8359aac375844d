import { useEffect, useReducer, useState } from 'react';
import { useRoute } from '../../navigation/navigation.ts';
import type { PageName } from '../../navigation/pages.ts';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { reloadAfterUpdate } from './reloadAfterUpdate.ts';
import css from './Screen.module.css';
import { loadScreen, readyScreen } from './screenLoader.ts';

/** The screen of a page, once its code has loaded. */
export function Screen({ name }: { name: PageName }) {
  // Throws when a parameter is missing, before the screen loads.
  useRoute(name);
  const say = useText();
  const Ready = readyScreen(name);
  const [hasFailed, setHasFailed] = useState(false);
  const [, look] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    if (Ready || hasFailed) return;
    loadScreen(name).then(look, async () => {
      if (!(await reloadAfterUpdate())) setHasFailed(true);
    });
  }, [name, Ready, hasFailed]);

  if (Ready) return <Ready />;
  if (!hasFailed)
    return (
      <div className={css.awaited}>
        <LogoLoader />
      </div>
    );
  // Browsers remember that code has failed, until the app is loaded anew.
  return <ErrorRetryView message={say('guard.pageNotLoaded')} onRetry={() => location.reload()} />;
}
