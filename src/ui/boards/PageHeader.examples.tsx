/*
 * Shows the header with a title alone and with its decorations and an action. The empty `onBack`
 * replaces closing the page, so tapping the back key leaves the example open.
 */
import { GlyphKey } from '../controls/GlyphKey.tsx';
import type { Examples } from '../examples.ts';
import { PageHeader } from './PageHeader.tsx';

export default {
  Header: ({ words }) => <PageHeader title={words('Settings')} onBack={() => {}} />,
  'Header with all': ({ words }) => (
    <PageHeader
      title={words('Add Cash')}
      watermark="Add Cash"
      background="no_internet/maintenance_bg.webp"
      pageColor="var(--page)"
      actions={<GlyphKey glyph="question" label="Help" onTap={() => {}} />}
      onBack={() => {}}
    />
  ),
} satisfies Examples;
