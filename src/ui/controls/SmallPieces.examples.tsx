/*
 * Shows small controls, loading signs and pictures, each under its own name. `Sizes` and
 * `Countdown` hold the state that the pieces inside them need, while the other examples pass fixed
 * values. The refresh is a mere wait of 1500 ms, so its busy state can be seen without loading
 * anything.
 */
import { useState } from 'react';
import { wait } from '../../value/wait.ts';
import type { Examples } from '../examples.ts';
import { ErrorRetryView } from '../lists/ErrorRetryView.tsx';
import { PullToRefresh } from '../lists/PullToRefresh.tsx';
import { Skeleton } from '../motion/Skeleton.tsx';
import { UserAvatar } from '../pictures/UserAvatar.tsx';
import { CountdownText } from '../text/CountdownText.tsx';
import text from '../text/text.module.css';
import { BusyContent } from './BusyContent.tsx';
import { Choice } from './Choice.tsx';
import { OutlinedButton } from './OutlinedButton.tsx';
import { Segments } from './Segments.tsx';

function Countdown({ seconds }: { seconds: number }) {
  // The end is worked out once, when the component mounts: 65 seconds become that moment plus
  // 65,000 ms. Without the state, each new render would move the target further away.
  const [target] = useState(() => Date.now() + seconds * 1000);
  return <CountdownText target={target} className={text.title} over={<p className={text.title}>Over</p>} />;
}

function Sizes() {
  const [chosen, choose] = useState('M');
  return (
    <Segments label="Size">
      {['S', 'M', 'L'].map((size) => (
        <Choice key={size} isChosen={size === chosen} onTap={() => choose(size)}>
          {size}
        </Choice>
      ))}
    </Segments>
  );
}

export default {
  Choices: () => <Sizes />,
  // This copy of `Sizes` has its own state, apart from the one in Choices, and `BusyContent` makes
  // it inert under the loader.
  Busy: () => (
    <div style={{ position: 'relative' }}>
      <BusyContent isBusy>
        <Sizes />
      </BusyContent>
    </div>
  ),
  // Three lengths of time: 1 minute 5 seconds, 1 hour 6 minutes 40 seconds, and a little over 27
  // hours.
  Countdown: () => (
    <>
      <Countdown seconds={65} /> <Countdown seconds={4000} /> <Countdown seconds={100_000} />
    </>
  ),
  Avatars: () => (
    <div style={{ display: 'flex', gap: 'calc(8 * var(--px))' }}>
      {['a1', 'b2', 'c3', 'd4', 'e5', 'f6'].map((id) => (
        <UserAvatar key={id} userId={id} />
      ))}
    </div>
  ),
  Skeleton: () => <Skeleton style={{ width: '60%', height: 'calc(24 * var(--px))' }} />,
  Failed: () => <ErrorRetryView onRetry={() => {}} />,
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
