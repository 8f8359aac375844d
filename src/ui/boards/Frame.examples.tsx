/*
 * Examples of page headers and tab bars. The one with three tabs also shows that another component
 * can follow the choice through the provider, with nothing passed between the two.
 */
import { useProvider } from '../../container/react.ts';
import { GlyphKey } from '../controls/GlyphKey.tsx';
import { SkewedTabBar, skewedTabBarNotifierProvider } from '../controls/SkewedTabBar.tsx';
import type { Examples } from '../examples.ts';
import { PageHeader } from './PageHeader.tsx';

/**
 * The id must equal that of the bar it follows. One is added for the reader, so a state of 0 reads
 * "Tab 1".
 */
const Chosen = () => <p>Tab {useProvider(skewedTabBarNotifierProvider({ id: 'three' })) + 1}</p>;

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
  // Its own id keeps its choice apart from that of the three tabs.
  Tabs: ({ words }) => <SkewedTabBar id="two" label="Prizes" labels={[words('Max'), words('Current')]} />,
  'Three tabs': ({ words }) => (
    <>
      <SkewedTabBar id="three" label="Lists" labels={[words('Players'), 'Prizes', 'Rules']} />
      <Chosen />
    </>
  ),
} satisfies Examples;
