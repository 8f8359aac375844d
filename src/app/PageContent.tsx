import { memo } from 'react';
import type { OpenPage } from '../navigation/stack.ts';
import { ErrorGuard } from '../ui/lists/ErrorGuard.tsx';
import { useText } from '../ui/text/useText.tsx';
import { LostPage } from './LostPage.tsx';
import { RoleGate } from './RoleGate.tsx';

/** What is in a page. It is drawn again only when the page is given something else. */
export const PageContent = memo(function PageContent({ page }: { page: OpenPage }) {
  const say = useText();
  if (page.unknownAddress !== undefined) return <LostPage problem={say.plain('guard.noSuchPage')} />;
  return (
    <ErrorGuard subject={page} instead={(problem) => <LostPage problem={problem} />}>
      {page.name ? <RoleGate name={page.name} /> : page.render?.()}
    </ErrorGuard>
  );
});
