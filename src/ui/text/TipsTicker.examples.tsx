/*
 * Shows the ticker with a single tip, which has no other to follow it, and with two.
 */
import type { Examples } from '../examples.ts';
import { TipsTicker } from './TipsTicker.tsx';

export default {
  'One tip': () => <TipsTicker tips={['Practice as long as you want, for free']} />,
  'Two tips': () => (
    <TipsTicker
      tips={['Tap on any game to practice', 'Practice a variety of games to increase your chance of winning']}
    />
  ),
} satisfies Examples;
