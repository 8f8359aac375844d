/*
 * Shows bars with two and three tabs. `Chosen` gets nothing from the bar: it watches the provider
 * under the same id, "three", and adds 1 because tabs are counted from 0.
 */
import { useProvider } from '../../container/react.ts';
import type { Examples } from '../examples.ts';
import { SkewedTabBar, skewedTabBarNotifierProvider } from './SkewedTabBar.tsx';

const Chosen = () => <p>Tab {useProvider(skewedTabBarNotifierProvider({ id: 'three' })) + 1}</p>;

export default {
  Tabs: ({ words }) => <SkewedTabBar id="two" label="Prizes" labels={[words('Max'), words('Current')]} />,
  'Three tabs': ({ words }) => (
    <>
      <SkewedTabBar id="three" label="Lists" labels={[words('Players'), 'Prizes', 'Rules']} />
      <Chosen />
    </>
  ),
} satisfies Examples;
