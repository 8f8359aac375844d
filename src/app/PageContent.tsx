import { memo } from 'react';
import { ErrorGuard } from '../ui/ErrorGuard.tsx';
import { LostPage } from './LostPage.tsx';
import { Screen } from './Screen.tsx';
import type { OpenPage } from './stack.ts';

/** What is in a page. It is drawn again only when the page is given something else. */
export const PageContent = memo(function PageContent({ page }: { page: OpenPage }) {
  if (page.unknownAddress !== undefined) return <LostPage problem="There is no such page" />;
  return (
    <ErrorGuard subject={page} instead={(problem) => <LostPage problem={problem} />}>
      {page.name ? <Screen name={page.name} /> : page.render?.()}
    </ErrorGuard>
  );
});
