/*
 * Examples of small parts for boards: rank badges, marks, bars and a section title. They need no
 * state of their own; only the time bar moves by itself.
 */
import type { Examples } from '../examples.ts';
import text from '../text/text.module.css';
import { AnimatedProgressBar } from './AnimatedProgressBar.tsx';
import { GreenIconBadge, OutlinedLabel, PulsingDot } from './badges.tsx';
import { RankBadge } from './RankBadge.tsx';
import { SectionTitle } from './SectionTitle.tsx';
import { TimeLeftBar } from './TimeLeftBar.tsx';

const row = {
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 'calc(16 * var(--px))',
} as const;

export default {
  // The first three ranks get medals; the rest go through the text form, with 11, 21 and 112 among
  // them to show different endings.
  Ranks: () => (
    <div style={row}>
      {[1, 2, 3, 4, 11, 21, 112].map((rank) => (
        <RankBadge key={rank} rank={rank} />
      ))}
    </div>
  ),
  Badges: () => (
    <div style={row}>
      <PulsingDot />
      <GreenIconBadge />
      <OutlinedLabel text="TWIST" className={text.title} />
    </div>
  ),
  // The last bar starts half full. Its first step counts one second of ten, so it begins at 0.5 +
  // 0.5 * 0.1 = 0.55 and is full after about nine seconds.
  Bars: () => (
    <div style={{ display: 'grid', gap: 'calc(10 * var(--px))' }}>
      <AnimatedProgressBar fraction={0.2} />
      <AnimatedProgressBar fraction={0.75} color="var(--amber)" label="Places taken" />
      <TimeLeftBar start={0.5} durationMs={10_000} color="var(--green)" />
    </div>
  ),
  Title: ({ words }) => <SectionTitle text={words('Share via')} />,
} satisfies Examples;
