import { memo } from 'react';
import { LostPage } from './LostPage.tsx';
import { PageGuard } from './PageGuard.tsx';
import { Screen } from './Screen.tsx';
import type { OpenPage } from './stack.ts';

/** What is in a page. It is drawn again only when the page is given something else. */
export const PageContent = memo(function PageContent({ page }: { page: OpenPage }) {
  if (page.unknownAddress !== undefined) return <LostPage problem="There is no such page" />;
  return <PageGuard page={page}>{page.name ? <Screen name={page.name} /> : page.render?.()}</PageGuard>;
});
