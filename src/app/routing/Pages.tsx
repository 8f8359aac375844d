import { useEffect, useLayoutEffect } from 'react';
import { useProvider } from '../../container/react.ts';
import { PageStack } from '../../navigation/PageStack.tsx';
import type { OpenPage } from '../../navigation/stack.ts';
import { useIsPlaying } from '../covers/useIsPlaying.ts';
import { appRouterProvider } from './appRouter.ts';
import { PageContent } from './PageContent.tsx';

const content = (page: OpenPage) => <PageContent page={page} />;

/** All open pages. They replace the splash in `index.html`. */
export function Pages() {
  const router = useProvider(appRouterProvider);
  // If the splash screen is shown, it has moved this element into itself by now.
  useLayoutEffect(() => document.querySelector('body > #splash')?.remove(), []);
  const isPlaying = useIsPlaying();
  useEffect(() => {
    // What had to wait for the end of the round opens now.
    if (!isPlaying) router.refresh();
  }, [router, isPlaying]);
  return <PageStack router={router} content={content} />;
}
