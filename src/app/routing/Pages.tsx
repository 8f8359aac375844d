import { useLayoutEffect } from 'react';
import { useProvider } from '../../container/react.ts';
import { PageStack } from '../../navigation/PageStack.tsx';
import type { OpenPage } from '../../navigation/stack.ts';
import { appRouterProvider } from './appRouter.ts';
import { PageContent } from './PageContent.tsx';

const content = (page: OpenPage) => <PageContent page={page} />;

/** All open pages, in place of the splash that the document itself has painted. */
export function Pages() {
  const router = useProvider(appRouterProvider);
  // Where the splash screen is drawn, it has taken this over by now.
  useLayoutEffect(() => document.querySelector('body > #splash')?.remove(), []);
  return <PageStack router={router} content={content} />;
}
