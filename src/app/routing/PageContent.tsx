import { memo } from 'react';
import type { OpenPage } from '../../navigation/stack.ts';
import { ErrorGuard } from '../../ui/lists/ErrorGuard.tsx';
import { WithPageTexts } from '../../ui/text/useText.tsx';
import { MissingPage } from './MissingPage.tsx';
import { RoleGate } from './RoleGate.tsx';

/** The content of a page. It renders again only when the page gets other parameters. */
export const PageContent = memo(({ page }: { page: OpenPage }) => (
  <WithPageTexts>
    {page.unknownAddress !== undefined ? (
      <MissingPage />
    ) : (
      <ErrorGuard subject={page} instead={(problem) => <MissingPage problem={problem} />}>
        {page.name ? <RoleGate name={page.name} /> : page.render?.()}
      </ErrorGuard>
    )}
  </WithPageTexts>
));
