/*
 * Shows the outlines, a row of leaning tabs and the clip paths as three examples. The first walks
 * a table of named outlines and picks each one's box by its name; the other two build their shapes
 * while drawing, the last from the running `time`.
 */
import type { Examples } from '../../ui/examples.ts';
import * as clips from './clips.ts';
import { Shape } from './Shape.tsx';
import * as shape from './shapes.ts';

const all: Readonly<Record<string, shape.Outline>> = {
  labelTag: shape.labelTag,
  cutCornerCard: shape.cutCornerCard({ line: 'var(--line)', fill: 'var(--indigo)', cut: [0.1, 0.25] }),
  triangle: shape.triangle,
  popupFrame: shape.popupFrame(),
  bracketConnector: shape.bracketConnector({ top: 1, bottom: 0.8 }),
  cutCornerPanel: shape.cutCornerPanel,
  strikeThrough: shape.strikeThrough(),
  ribbon: shape.ribbon('var(--indigo)'),
  placementBadge: shape.placementBadge({ fill: 'var(--lift)', line: 'var(--amber)' }),
  reticle: shape.reticle(),
  killsBadge: shape.killsBadge,
  'answerMark right': shape.answerMark(true),
  'answerMark wrong': shape.answerMark(false),
  hallOfFameCard: shape.hallOfFameCard('var(--amber)'),
  offerTag: shape.offerTag,
  tabbedCard: shape.tabbedCard('var(--green)'),
  titledFrame: shape.titledFrame,
  bevel: shape.bevel({ right: 'var(--indigo-lo)', bottom: 'var(--indigo-lo)', left: 'var(--indigo-hi)' }),
};

/**
 * Matched against the keys of `all`, so renaming a key can change its box: "killsBadge" and both
 * "answerMark" entries get 60 by 60, while "ribbon" gets no width of its own.
 */
const SQUARE = /triangle|reticle|kills|answer|bracket/;
const grid = {
  display: 'grid',
  gridTemplateColumns: 'repeat(3, 1fr)',
  gap: 'calc(30 * var(--px))',
  padding: 'calc(12 * var(--px))',
} as const;
const size = (isSquare: boolean) => ({
  width: isSquare ? 'calc(60 * var(--px))' : undefined,
  height: 'calc(60 * var(--px))',
});

export default {
  Shapes: () => (
    <div style={grid}>
      {Object.entries(all).map(([name, outline]) => (
        <div key={name}>
          <Shape of={outline} style={size(SQUARE.test(name))} />
          <small>{name}</small>
        </div>
      ))}
    </div>
  ),
  // Of three tabs, index 0 is straight at the left (0%), index 1 leans at both sides (10% and
  // 90%), and index 2 is straight at the right (100%).
  Tabs: () => (
    <div style={{ display: 'flex' }}>
      {[0, 1, 2].map((index) => (
        <Shape
          key={index}
          of={shape.skewedTab({ fill: 'var(--indigo)', index, count: 3 })}
          style={{ flex: 1, padding: 'calc(8 * var(--px))', textAlign: 'center' }}
        >
          {index + 1}
        </Shape>
      ))}
    </div>
  ),
  Clips: ({ time }) => {
    // A time of 0 falls back to 0.5, so the clips then stand half way; 1250 gives 0.25. A share
    // ends at 1, which is reached at 5000.
    const share = time / 5000 || 0.5;
    return (
      <div style={grid}>
        {Object.entries({
          slanted: clips.slanted,
          centreReveal: clips.centreReveal(share),
          verticalSweep: clips.verticalSweep(share, '30%'),
          centreBand: clips.centreBand,
          horizontalSweep: clips.horizontalSweep(share, '50%'),
          withBevel: clips.withBevel,
        }).map(([name, clipPath]) => (
          <div key={name}>
            <div style={{ ...size(false), clipPath, background: 'var(--indigo)' }} />
            <small>{name}</small>
          </div>
        ))}
      </div>
    );
  },
} satisfies Examples;
