import { enumeration, type MemberOf } from '../../models/kit/enumeration.ts';
import { type Effect, effectsAt, STEPS_PER_SECOND, type Toy, type ToyVerdict } from '../rules/toy.ts';
import { type Column, type CourseConfig, columns } from './columns.ts';

/** Lengths of the field, and seconds. */
interface BirdGameConfig extends CourseConfig {
  readonly speed: number;
  readonly flapSpeed: number;
  readonly gravity: number;
}

const THIN = { maxWidth: 21, minWidth: 18 };
const CONFIGS: readonly BirdGameConfig[] = [
  {
    speed: 267,
    flapSpeed: 300,
    noiseStretch: 0.8,
    gravity: 1000,
    emptyProbability: 0.9,
    maxHeight: 150,
    ...THIN,
  },
  {
    speed: 320.4,
    flapSpeed: 300,
    noiseStretch: 0.7,
    gravity: 1500,
    emptyProbability: 0.7,
    maxHeight: 300,
    ...THIN,
  },
  {
    speed: 320.4,
    flapSpeed: 250,
    noiseStretch: 0.35,
    gravity: 1500,
    emptyProbability: 0.5,
    maxHeight: 330,
    ...THIN,
  },
  {
    speed: 267,
    flapSpeed: 400,
    noiseStretch: 0.1,
    gravity: 2500,
    emptyProbability: 0.3,
    maxHeight: 270,
    maxWidth: 100,
    minWidth: 100,
  },
];

type LastCollisionType = MemberOf<typeof LastCollisionType>;
const LastCollisionType = enumeration('LastCollisionType', { point: 'point', bad: 'bad' });

export interface HangingColumn extends Column {
  /** It has been touched, and counts only once. */
  readonly isTaken?: boolean;
}

/** Columns that come and go together, so that they can be drawn once and moved as one. */
export type Stretch = readonly HangingColumn[];

export interface BirdGameState {
  readonly step: number;
  readonly config: BirdGameConfig;
  /** The bird's middle. `x` is counted along the course. */
  readonly x: number;
  readonly y: number;
  readonly speedDown: number;
  readonly flappedAt: number;
  readonly stretches: readonly Stretch[];
  /** After a bad one the bird touches nothing until `recoversAt`. */
  readonly lastCollisionType: LastCollisionType;
  readonly recoversAt: number;
  readonly effects: readonly Effect<'stars' | 'feathers'>[];
}

const BIRD = { halfWidth: 20, halfHeight: 16 };
const START_Y = 260;
const FLOOR_Y = 330;
const BOUNCE_SPEED = 300;
const HURTS_FOR_STEPS = 2 * STEPS_PER_SECOND;
const EFFECT_LASTS_STEPS = 0.6 * STEPS_PER_SECOND;
/** What a phone can show of the course, and a little more. */
const AHEAD = 500;
const BEHIND = 500;
const STRETCH_LENGTH = 180;

/** A touch beats the wings. The ends of coloured columns count, dark ones hurt. */
export const birdGame: Toy<Column, BirdGameState> = {
  deal: (dice, difficulty) => columns(dice, CONFIGS[difficulty - 1]!),

  start(next, difficulty) {
    const first = stretchOf(next);
    const x = first[0]!.x + 100;
    return {
      step: 0,
      config: CONFIGS[difficulty - 1]!,
      x,
      y: START_Y,
      speedDown: 0,
      flappedAt: Number.NEGATIVE_INFINITY,
      stretches: inSight([first], x, next),
      lastCollisionType: 'point',
      recoversAt: 0,
      effects: [],
    };
  },

  step(state, { touches }, next) {
    const step = state.step + 1;
    const flaps = touches.some(({ kind }) => kind === 'down');
    const recovers = step >= state.recoversAt;
    const moved: BirdGameState = {
      ...state,
      ...flown(state, flaps),
      step,
      x: state.x + state.config.speed / STEPS_PER_SECOND,
      flappedAt: flaps ? step : state.flappedAt,
      lastCollisionType: recovers ? 'point' : 'bad',
      effects: effectsAt(state.effects, step),
    };
    const after = { ...moved, stretches: inSight(moved.stretches, moved.x, next) };
    return recovers ? collide(after) : { state: after };
  },
};

/** Ground and upper edge throw the bird back. */
function flown({ y, speedDown, config }: BirdGameState, flaps: boolean) {
  const speed = flaps ? -config.flapSpeed : speedDown;
  const to = y + speed / STEPS_PER_SECOND;
  if (to + BIRD.halfHeight > FLOOR_Y) return { y: FLOOR_Y - BIRD.halfHeight, speedDown: -BOUNCE_SPEED };
  if (to < BIRD.halfHeight) return { y: BIRD.halfHeight, speedDown: BOUNCE_SPEED };
  return { y: to, speedDown: speed + config.gravity / STEPS_PER_SECOND };
}

function stretchOf(next: () => Column): Stretch {
  const columns = [next()];
  while (columns.at(-1)!.x < columns[0]!.x + STRETCH_LENGTH) columns.push(next());
  return columns;
}

/** The same list when nothing comes or goes. */
function inSight(known: readonly Stretch[], x: number, next: () => Column): readonly Stretch[] {
  if (known.at(-1)!.at(-1)!.x >= x + AHEAD) return known;
  const seen = known.filter((stretch) => stretch.at(-1)!.x > x - BEHIND);
  do seen.push(stretchOf(next));
  while (seen.at(-1)!.at(-1)!.x < x + AHEAD);
  return seen;
}

/** A dark column hurts wherever it is touched. A coloured one counts at its end, so that it has to be aimed at. */
const isHit = ({ height, value }: Column, y: number) =>
  height > y - BIRD.halfHeight && (value === 0 || height < y + BIRD.halfHeight);

function collide(state: BirdGameState) {
  const { x, y, step } = state;
  const touched = state.stretches
    .flat()
    .filter(
      (column) =>
        !column.isTaken &&
        isHit(column, y) &&
        column.x < x + BIRD.halfWidth &&
        column.x + column.width > x - BIRD.halfWidth,
    );
  if (touched.length === 0) return { state };
  const effect = { x: x + BIRD.halfWidth, y: y - BIRD.halfHeight, endsAt: step + EFFECT_LASTS_STEPS };
  const coloured = touched.filter(({ value }) => value > 0);
  // A column that hangs a little lower than its neighbours can be touched without them.
  if (coloured.length > 0) {
    const take = (column: HangingColumn) =>
      coloured.includes(column) ? { ...column, isTaken: true } : column;
    const stretches = state.stretches.map((stretch) =>
      stretch.some((column) => coloured.includes(column)) ? stretch.map(take) : stretch,
    );
    const effects = [...state.effects, { ...effect, kind: 'stars' as const }];
    return {
      state: { ...state, stretches, effects },
      verdicts: coloured.map((): ToyVerdict => 'right'),
    };
  }
  return {
    state: {
      ...state,
      lastCollisionType: 'bad' as const,
      recoversAt: step + HURTS_FOR_STEPS,
      effects: [...state.effects, { ...effect, kind: 'feathers' as const }],
    },
    verdicts: ['wrong' as const],
  };
}
