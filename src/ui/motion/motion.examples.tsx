import { useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { Tag } from '../boards/Tag.tsx';
import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import type { Examples } from '../examples.ts';
import text from '../text/text.module.css';
import { ConfettiBurst } from './ConfettiBurst.tsx';
import { EnterInTurn } from './EnterInTurn.tsx';
import { LogoLoader } from './LogoLoader.tsx';
import { PulseEffect } from './PulseEffect.tsx';
import { RollingNumberText } from './RollingNumberText.tsx';
import { Skeleton } from './Skeleton.tsx';
import { showConfettiOverlay } from './showConfettiOverlay.tsx';
import type { Timeline } from './timeline.ts';
import { useTimeline } from './useTimeline.ts';

const row = {
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 'calc(16 * var(--px))',
} as const;

function Numbers() {
  const [value, setValue] = useState(98.5);
  return (
    <div style={row}>
      <RollingNumberText className={text.title} value={value} fractionDigits={1} />
      <OutlinedButton width="text" onTap={() => setValue(value + 3.7)}>
        More
      </OutlinedButton>
    </div>
  );
}

function Celebrate() {
  const container = useContainer();
  return (
    <OutlinedButton width="text" onTap={() => showConfettiOverlay(container, <p>Offer applied</p>)}>
      Celebrate
    </OutlinedButton>
  );
}

const fall: Timeline = {
  opacity: { from: 0, to: 1, start: 300, end: 900 },
  offset: [
    { from: [0, -20], to: [100, 0], start: 300, end: 1500, curve: [0.2, 0.9, 0.3, 1] },
    { from: [100, 0], to: [200, 0], start: 3000, end: 4000 },
  ],
  color: { from: '#6263c0', to: '#3de377', start: 1000, end: 4000 },
};

function Played({ time }: { time: number }) {
  const view = useTimeline<HTMLDivElement>(fall, { at: time || undefined });
  return (
    <div ref={view} style={{ paddingTop: 'calc(20 * var(--px))' }}>
      <Tag>
        <span style={{ color: 'var(--color)', opacity: 'var(--opacity)' }}>Drawn by a timeline</span>
      </Tag>
      <i
        style={{
          display: 'block',
          width: 'calc(20 * var(--px))',
          height: 'calc(20 * var(--px))',
          background: 'var(--color)',
          translate: 'calc(var(--offset-x) * var(--px)) calc(var(--offset-y) * var(--px))',
        }}
      />
    </div>
  );
}

export default {
  Timeline: ({ time }) => <Played time={time} />,
  Loading: () => <LogoLoader size={76} />,
  Skeleton: () => <Skeleton style={{ width: '60%', height: 'calc(24 * var(--px))' }} />,
  Pulse: () => (
    <PulseEffect lowest={0.2}>
      <Tag kind="amber">New</Tag>
    </PulseEffect>
  ),
  'Rolling number': () => <Numbers />,
  'In turn': () => (
    <EnterInTurn gapMs={300}>
      <p>First</p>
      <p>Second</p>
      <p>Third</p>
    </EnterInTurn>
  ),
  Confetti: () => (
    <>
      <ConfettiBurst repeats />
      <Celebrate />
    </>
  ),
} satisfies Examples;
