import { useProvider } from '../../container/react.ts';
import type { Examples } from '../examples.ts';
import { SkewedTabBar, skewedTabBarProvider } from './SkewedTabBar.tsx';

const Chosen = () => <p>Tab {useProvider(skewedTabBarProvider({ id: 'three' })) + 1}</p>;

export default {
  Tabs: ({ words }) => <SkewedTabBar id="two" label="Prizes" labels={[words('Max'), words('Current')]} />,
  'Three tabs': ({ words }) => (
    <>
      <SkewedTabBar id="three" label="Lists" labels={[words('Players'), 'Prizes', 'Rules']} />
      <Chosen />
    </>
  ),
} satisfies Examples;
