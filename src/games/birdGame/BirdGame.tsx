/*
 * Draws the bird's toy from the state that the rules keep, and changes none of it. The bird stays
 * at x 0 while the wood, the columns and the effects are shifted left by the distance flown, `x`.
 * Positions go through `Moving`, which takes a pose computed from the state; the bird's look and
 * the lists of stretches and effects are read with `useToy`. The button has no tap handler, since
 * touches go to the rules.
 */
import { memo, useCallback } from 'react';
import { classes } from '../../ui/classes.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Moving, useToy } from '../frame/ToyField.tsx';
import type { Pose } from '../frame/toyStage.ts';
import type { PlayableToy } from '../PlayableToy.ts';
import css from './BirdGame.module.css';
import { type BirdGameState, birdGame, type HangingColumn, type Stretch } from './birdGame.ts';
import type { Column } from './columns.ts';
import { feathers, flapping, gliding, hurt, room, stars, thin, wide, wood } from './drawings.ts';

const EFFECTS = { stars, feathers };

/** A column is drawn so long that it ends above the phone. */
const COLUMN_LENGTH = 400;
const WIDE_FROM = 60;

const FLAPS_FOR_STEPS = 9;

/** The nose goes up and down with the bird. */
const birdPose = ({ y, speedDown }: BirdGameState): Pose => ({
  x: 0,
  y,
  turn: Math.min(0.5, Math.max(-0.4, speedDown / 900)),
});
/**
 * A bad collision outranks the wings. Otherwise a flap at step 100 shows beating wings up to step
 * 108 and gliding from 109 on.
 */
const lookOf = ({ lastCollisionType, step, flappedAt }: BirdGameState) =>
  lastCollisionType === 'bad' ? hurt : step - flappedAt < FLAPS_FOR_STEPS ? flapping : gliding;

/** All its looks lie over each other, painted, so that a beat of the wings only swaps two. */
function Bird() {
  const say = useText();
  // One of three constant drawings, so the comparisons below go by identity.
  const look = useToy(lookOf);
  return (
    <div
      role="img"
      aria-label={say.plain('games.things.bird')}
      className={classes(css.bird, look === hurt && css.hurt)}
    >
      {[gliding, flapping, hurt].map((drawing) => (
        <Drawing key={drawing} of={drawing} className={classes(css.look, drawing === look && css.shown)} />
      ))}
    </div>
  );
}

/** It begins again after one of its pieces. */
const WOOD_PIECE = 201;
/**
 * At x 450 the remainder is 48, so the wood stands at 95 and `thing` is 2. At 603 it is back at
 * 143, and `thing` has gone up to 3.
 */
const woodPose = ({ x }: BirdGameState): Pose => ({
  x: 143 - (x % WOOD_PIECE),
  y: 365,
  thing: Math.floor(x / WOOD_PIECE),
});

/** As a background a drawing costs a moving page next to nothing, and there are fifty. */
const backgroundsOf = (drawings: Readonly<Record<HangingColumn['value'], string>>) =>
  Object.fromEntries(
    Object.entries(drawings).map(([value, drawing]) => {
      // An SVG used as an image needs its namespace, unlike one written into the page. The
      // encoding below matters too: a bare `#` would cut the data URL short.
      const file = drawing.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
      return [value, `url("data:image/svg+xml,${encodeURIComponent(file)}")`];
    }),
  );
const THIN = backgroundsOf(thin);
const WIDE = backgroundsOf(wide);

/**
 * `left` counts from the stretch's first column, because the `Moving` around it carries the
 * flight. A height of 150 gives a `top` of -250, which puts the lower end of the 400 long drawing
 * at 150.
 */
const HangingOne = ({ column, from }: { readonly column: HangingColumn; readonly from: number }) => {
  const isWide = column.width > WIDE_FROM;
  return (
    <div
      className={classes(css.column, isWide && css.wide, column.isTaken && css.taken)}
      style={{
        left: `calc(${column.x - from} * var(--unit))`,
        top: `calc(${column.height - COLUMN_LENGTH} * var(--unit))`,
        backgroundImage: (isWide ? WIDE : THIN)[column.value],
      }}
    />
  );
};

/**
 * `memo` compares `columns` by identity, so a column that becomes taken shows only if its stretch
 * arrives as a new array; a change made in place would go undrawn.
 */
const HangingStretch = memo(({ columns }: { readonly columns: Stretch }) => {
  // A stretch must hold at least one column. The x of its first one is also its key in the course,
  // so no two stretches may begin at the same x.
  const from = columns[0]!.x;
  return (
    <Moving pose={({ x }: BirdGameState) => ({ x: from - x, y: 0 })}>
      {columns.map((column) => (
        <HangingOne key={column.x} column={column} from={from} />
      ))}
    </Moving>
  );
});

/** A touch anywhere is a beat of the wings. */
function BirdGame() {
  const say = useText();
  const stretches = useToy((state: BirdGameState) => state.stretches);
  const effects = useToy((state: BirdGameState) => state.effects);
  // So that the space bar flaps from the start.
  const takeFocus = useCallback(
    (button: HTMLButtonElement | null) => button?.focus({ preventScroll: true }),
    [],
  );
  return (
    <>
      <div className={css.course}>
        <Moving pose={woodPose}>
          <Drawing of={wood} className={css.wood} />
        </Moving>
        {stretches.map((columns) => (
          <HangingStretch key={columns[0]!.x} columns={columns} />
        ))}
        <Moving pose={birdPose}>
          <Bird />
        </Moving>
        {effects.map((effect) => (
          <Moving
            key={`${effect.kind} ${effect.endsAt}`}
            pose={({ x }: BirdGameState) => ({ x: effect.x - x, y: effect.y })}
          >
            <Drawing of={EFFECTS[effect.kind]} className={css[effect.kind]} />
          </Moving>
        ))}
      </div>
      <button
        ref={takeFocus}
        type="button"
        className={css.flap}
        aria-label={say.plain('games.things.flap')}
      />
    </>
  );
}

export default {
  // The same rules object serves each round, whatever the container or the scope, so a round's own
  // data has to live in the state.
  rules: () => birdGame,
  room,
  Toy: BirdGame,
  feedback: { right: { sound: 'goodCollision' }, wrong: { sound: 'badCollision' } },
} satisfies PlayableToy<Column, BirdGameState>;
