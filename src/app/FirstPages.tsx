import { useEffect, useLayoutEffect, useState } from 'react';
import { useContainer, useProvider } from '../container/react.ts';
import { PageStack } from '../navigation/PageStack.tsx';
import type { OpenPage } from '../navigation/stack.ts';
import { appDataLoaderNotifierProvider } from './appData.ts';
import { appRouterProvider } from './appRouter.ts';
import { PageContent } from './PageContent.tsx';
import { splashLoadingNotifierProvider } from './splashLoading.ts';

/** A painted splash that stands still for longer looks stuck. */
const SHOW_SPLASH_AFTER_MS = 500;

/**
 * The pages, from the first one on that is worth drawing. Until then the page's own painted splash is seen, and
 * the app draws its splash screen only when the data take longer: that would hold up the screen behind it.
 */
export function FirstPages() {
  const container = useContainer();
  // Both begin their work here.
  useProvider(appRouterProvider);
  const hasData = useProvider(appDataLoaderNotifierProvider, (data) => data !== null);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    container.read(splashLoadingNotifierProvider);
    const timer = setTimeout(setIsLate, SHOW_SPLASH_AFTER_MS, true);
    return () => clearTimeout(timer);
  }, [container]);
  return (hasData || isLate) && <Pages />;
}

const content = (page: OpenPage) => <PageContent page={page} />;

function Pages() {
  const router = useProvider(appRouterProvider);
  // Where the splash screen is drawn, it has taken this over by now.
  useLayoutEffect(() => document.querySelector('body > #splash')?.remove(), []);
  return <PageStack router={router} content={content} />;
}
