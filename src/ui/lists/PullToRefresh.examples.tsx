/*
 * Shows the pull view in a frame lower than its content, so that it can be scrolled as well as
 * pulled; the ring stays busy until `wait(1500)` is over.
 */
import { wait } from '../../value/wait.ts';
import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import type { Examples } from '../examples.ts';
import { Skeleton } from '../motion/Skeleton.tsx';
import { PullToRefresh } from './PullToRefresh.tsx';

export default {
  'Pull to refresh': () => (
    <div style={{ height: 'calc(160 * var(--px))' }}>
      <PullToRefresh onRefresh={() => wait(1500)}>
        <OutlinedButton width="text" onTap={() => {}}>
          Pull me down
        </OutlinedButton>
        <Skeleton style={{ height: 'calc(300 * var(--px))' }} />
      </PullToRefresh>
    </div>
  ),
} satisfies Examples;
