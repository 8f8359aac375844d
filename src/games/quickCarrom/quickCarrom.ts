import type { Dice } from '../rules/dice.ts';
import { type Effect, effectsAt, type FingerTouch, STEPS_PER_SECOND, type Toy } from '../rules/toy.ts';

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Its speed is in units a second. */
interface Disc extends Point {
  readonly vx: number;
  readonly vy: number;
}

export interface Drag {
  readonly finger: number;
  readonly from: Point;
  readonly at: Point;
  /** Undefined until the finger has moved far enough to tell. */
  readonly kind?: 'slide' | 'pull';
  /** Where the striker stood when it began to slide. */
  readonly strikerX?: number;
}

interface Outcome {
  /** From this step on, nothing can fall or be struck any more. */
  readonly settledAt: number;
  /** The coin would stop in the striker's way. */
  readonly coinReturns: boolean;
}

export interface QuickCarromState {
  readonly coin: Disc;
  /** Where the coin was put, and goes back to from below the base line. */
  readonly place: Point;
  readonly striker: Disc;
  /** "returning": the striker glides back to its line. */
  readonly phase: 'aiming' | 'moving' | 'returning';
  /** Whether the coin glides back to its place, too. */
  readonly coinReturns?: boolean;
  readonly drag?: Drag | undefined;
  /** Of the shot that is under way. */
  readonly outcome?: Outcome | undefined;
  readonly step: number;
  readonly shouts: readonly Effect<'hit' | 'miss'>[];
  /** What is falling into the pocket, from where it was caught. */
  readonly sunk: readonly Effect<'coin' | 'striker'>[];
}

export const BOARD = 300;
export const COIN_RADIUS = 15;
export const STRIKER_RADIUS = 22;
export const POCKET = { x: 44, y: 44, radius: 32 };
const BASE_LINE = { y: 240, from: 64, to: 236 };
const HOME: Disc = { x: 150, y: BASE_LINE.y, vx: 0, vy: 0 };

/** Where a coin is put, by the round's difficulty. */
const ZONES: Readonly<Record<number, { x: readonly [number, number]; y: readonly [number, number] }>> = {
  1: { x: [60, 130], y: [100, 150] },
  2: { x: [90, 190], y: [90, 160] },
  3: { x: [100, 220], y: [80, 160] },
  4: { x: [150, 230], y: [70, 170] },
};

const FRICTION = 0.97;
const SPEED_PER_PULL = 8;
const LONGEST_PULL = 90;
/** A shorter pull does not shoot. */
const SHORTEST_PULL = 8;
/** How far a finger moves before it counts as a slide or a pull. */
const DECIDES_AFTER = 5;
/** In units a second. A slower disc stops. */
const COIN_STOPS_BELOW = 5;
const STRIKER_STOPS_BELOW = 6;
/** The share of the smaller square that has to lie over the other. */
const POCKETED_FROM = 0.45;
/** A shot that misses is seen at least so long. */
const SHOT_LASTS_STEPS = 30;
const SHOUT_LASTS_STEPS = 33;
export const SINKS_IN_STEPS = 12;

const lengthOf = (x: number, y: number) => Math.sqrt(x * x + y * y);
const clamp = (value: number, from: number, to: number) => Math.min(to, Math.max(from, value));
const still = ({ x, y }: Point): Disc => ({ x, y, vx: 0, vy: 0 });

function placeIn({ x, y }: (typeof ZONES)[number], dice: Dice): Point {
  const within = ([from, to]: readonly [number, number]) => from + dice.share() * (to - from);
  return { x: within(x), y: within(y) };
}

/** How a finger pulls the striker: the shot goes the other way. */
export function pullOf({ from, at }: Pick<Drag, 'from' | 'at'>): { x: number; y: number; length: number } {
  const [x, y] = [from.x - at.x, from.y - at.y];
  const length = lengthOf(x, y);
  const kept = length > LONGEST_PULL ? LONGEST_PULL / length : 1;
  return { x: x * kept, y: y * kept, length: length * kept };
}

const PULL_COLOURS = [
  { from: 20, colour: [255, 255, 255] },
  { from: 40, colour: [255, 255, 0] },
  { from: 60, colour: [255, 165, 0] },
  { from: 90, colour: [255, 0, 0] },
] as const;

/** The colour of a pull tells its power: white, yellow, orange, red. */
export function colourOf(pull: number): string {
  const above = PULL_COLOURS.findIndex(({ from }) => pull <= from);
  const to = PULL_COLOURS.at(above)!;
  const from = above > 0 ? PULL_COLOURS[above - 1]! : to;
  const share = to === from ? 0 : (pull - from.from) / (to.from - from.from);
  const mixed = to.colour.map((part, place) =>
    Math.round(from.colour[place]! + (part - from.colour[place]!) * share),
  );
  return `rgb(${mixed.join(' ')})`;
}

function followFinger(table: QuickCarromState, touch: FingerTouch): QuickCarromState {
  const { drag, striker, phase } = table;
  const { kind, x, y, finger } = touch;
  if (kind === 'down') return drag ? table : { ...table, drag: { finger, from: { x, y }, at: { x, y } } };
  if (!drag || finger !== drag.finger) return table;
  if (kind === 'up') return { ...letGo(table, drag), drag: undefined };
  if (kind === 'lost') return { ...table, drag: undefined };
  const moved = { ...drag, at: { x, y } };
  if (phase !== 'aiming') return { ...table, drag: { ...moved, from: { x, y } } };
  const [dx, dy] = [x - drag.from.x, y - drag.from.y];
  const decided = drag.kind ?? (lengthOf(dx, dy) < DECIDES_AFTER ? undefined : kindOf(dx, dy));
  if (decided !== 'slide') return { ...table, drag: decided ? { ...moved, kind: decided } : moved };
  const { strikerX = striker.x } = drag;
  return {
    ...table,
    drag: { ...moved, kind: decided, strikerX },
    striker: { ...striker, x: clamp(strikerX + dx, BASE_LINE.from, BASE_LINE.to) },
  };
}

const kindOf = (dx: number, dy: number) => (Math.abs(dy) < 0.6 * Math.abs(dx) ? 'slide' : 'pull');

function letGo(table: QuickCarromState, drag: Drag): QuickCarromState {
  const { x, y, length } = pullOf(drag);
  if (table.phase !== 'aiming' || drag.kind !== 'pull' || length < SHORTEST_PULL) return table;
  const striker = { ...table.striker, vx: x * SPEED_PER_PULL, vy: y * SPEED_PER_PULL };
  return { ...table, striker, phase: 'moving', outcome: undefined };
}

const advance = (disc: Disc, share: number): Disc => ({
  ...disc,
  x: disc.x + (disc.vx / STEPS_PER_SECOND) * share,
  y: disc.y + (disc.vy / STEPS_PER_SECOND) * share,
});

/** The share of a step after which the discs touch. Undefined if they do not. */
function touchesAfter(striker: Disc, coin: Disc): number | undefined {
  const [x, y] = [coin.x - striker.x, coin.y - striker.y];
  const vx = (coin.vx - striker.vx) / STEPS_PER_SECOND;
  const vy = (coin.vy - striker.vy) / STEPS_PER_SECOND;
  const nearing = x * vx + y * vy;
  if (nearing >= 0) return undefined;
  const reach = STRIKER_RADIUS + COIN_RADIUS;
  const speed = vx * vx + vy * vy;
  const apart = x * x + y * y - reach * reach;
  const root = nearing * nearing - speed * apart;
  if (root < 0) return undefined;
  const share = (-nearing - Math.sqrt(root)) / speed;
  return share <= 1 ? Math.max(0, share) : undefined;
}

/** The coin takes the speed that points along the line through both middles, and the striker is thrown back by it. */
export function collide(striker: Disc, coin: Disc): { readonly striker: Disc; readonly coin: Disc } {
  const distance = lengthOf(coin.x - striker.x, coin.y - striker.y);
  const [x, y] = [(coin.x - striker.x) / distance, (coin.y - striker.y) / distance];
  const speed = (striker.vx - coin.vx) * x + (striker.vy - coin.vy) * y;
  return {
    coin: { ...coin, vx: coin.vx + x * speed, vy: coin.vy + y * speed },
    striker: { ...striker, vx: striker.vx - 2 * x * speed, vy: striker.vy - 2 * y * speed },
  };
}

function offWalls(disc: Disc, radius: number): Disc {
  const x = clamp(disc.x, radius, BOARD - radius);
  const y = clamp(disc.y, radius, BOARD - radius);
  if (x === disc.x && y === disc.y) return disc;
  return { x, y, vx: x === disc.x ? disc.vx : -disc.vx, vy: y === disc.y ? disc.vy : -disc.vy };
}

function slowedDown(disc: Disc, liesBelow: number): Disc {
  const [vx, vy] = [disc.vx * FRICTION, disc.vy * FRICTION];
  return lengthOf(vx, vy) < liesBelow ? still(disc) : { ...disc, vx, vy };
}

/** Whether enough of a disc, taken as a square, lies over the pocket. */
export function isPocketed({ x, y }: Point, radius: number): boolean {
  const over = (at: number, pocket: number) =>
    Math.min(at + radius, pocket + POCKET.radius) - Math.max(at - radius, pocket - POCKET.radius);
  const [across, down] = [over(x, POCKET.x), over(y, POCKET.y)];
  const smaller = 2 * Math.min(radius, POCKET.radius);
  return across > 0 && down > 0 && across * down >= POCKETED_FROM * smaller * smaller;
}

const isStill = ({ vx, vy }: Disc) => vx === 0 && vy === 0;

/** A coin that lies where the striker slides would be in its way. */
const isInTheWay = ({ y }: Point) => y > BASE_LINE.y - STRIKER_RADIUS - COIN_RADIUS;

const rollOn = (coin: Disc): Disc =>
  isStill(coin) ? coin : slowedDown(offWalls(advance(coin, 1), COIN_RADIUS), COIN_STOPS_BELOW);

function roll(table: QuickCarromState): QuickCarromState {
  const share = touchesAfter(table.striker, table.coin);
  let [striker, coin] = [advance(table.striker, share ?? 1), advance(table.coin, share ?? 1)];
  if (share !== undefined) {
    const after = collide(striker, coin);
    [striker, coin] = [advance(after.striker, 1 - share), advance(after.coin, 1 - share)];
  }
  return {
    ...table,
    striker: slowedDown(offWalls(striker, STRIKER_RADIUS), STRIKER_STOPS_BELOW),
    coin: slowedDown(offWalls(coin, COIN_RADIUS), COIN_STOPS_BELOW),
  };
}

/** Rolls the shot to its end, in which nothing is left to chance. */
function outcomeOf(shot: QuickCarromState): Outcome {
  let settledAt = shot.step + SHOT_LASTS_STEPS;
  for (let table = shot, { step } = shot; ; step += 1) {
    if (touchesAfter(table.striker, table.coin) !== undefined) settledAt = Math.max(settledAt, step);
    table = roll(table);
    const { coin, striker } = table;
    if (isPocketed(coin, COIN_RADIUS) || isPocketed(striker, STRIKER_RADIUS))
      return { settledAt: Number.POSITIVE_INFINITY, coinReturns: false };
    if (isStill(coin) && isStill(striker)) return { settledAt, coinReturns: isInTheWay(coin) };
  }
}

const isAt = (disc: Disc, place: Point) => disc.x === place.x && disc.y === place.y;

/** Moves a disc a part of the way home, or all of it when little is left. */
function homewards(disc: Disc, home: Point): Disc {
  const [x, y] = [disc.x + (home.x - disc.x) * 0.3, disc.y + (home.y - disc.y) * 0.3];
  return lengthOf(home.x - x, home.y - y) < 1 ? still(home) : still({ x, y });
}

export const quickCarrom: Toy<Point, QuickCarromState> = {
  *deal(dice, difficulty) {
    for (;;) yield placeIn(ZONES[difficulty]!, dice);
  },

  start(next) {
    const place = next();
    return { coin: still(place), place, striker: HOME, phase: 'aiming', step: 0, shouts: [], sunk: [] };
  },

  step(former, { touches }, next) {
    const step = former.step + 1;
    const table = touches.reduce(followFinger, {
      ...former,
      step,
      shouts: effectsAt(former.shouts, step),
      sunk: effectsAt(former.sunk, step),
    });

    if (table.phase === 'returning') {
      const striker = homewards(table.striker, HOME);
      const coin = table.coinReturns ? homewards(table.coin, table.place) : rollOn(table.coin);
      const isHome = isAt(striker, HOME) && (!table.coinReturns || isAt(coin, table.place));
      return { state: { ...table, striker, coin, phase: isHome ? 'aiming' : 'returning' } };
    }
    if (table.phase === 'aiming') return { state: { ...table, coin: rollOn(table.coin) } };

    const outcome = table.outcome ?? outcomeOf(table);
    const rolled = { ...roll(table), outcome };
    const { coin, striker } = rolled;
    const shout = { x: BOARD / 2, y: BOARD / 2, endsAt: step + SHOUT_LASTS_STEPS };
    const sunk = { endsAt: step + SINKS_IN_STEPS };
    if (isPocketed(coin, COIN_RADIUS)) {
      const place = next();
      return {
        state: {
          ...rolled,
          place,
          coin: still(place),
          phase: 'returning',
          coinReturns: false,
          shouts: [{ kind: 'hit', ...shout }],
          sunk: [{ kind: 'coin', x: coin.x, y: coin.y, ...sunk }],
        },
        verdicts: ['right'],
      };
    }
    if (isPocketed(striker, STRIKER_RADIUS)) {
      return {
        state: {
          ...rolled,
          striker: HOME,
          coin: still(coin),
          phase: 'returning',
          coinReturns: isInTheWay(coin),
          shouts: [{ kind: 'miss', ...shout }],
          sunk: [{ kind: 'striker', x: striker.x, y: striker.y, ...sunk }],
        },
        verdicts: ['wrong'],
      };
    }
    // The player aims anew while the coin comes to rest.
    if (step < outcome.settledAt) return { state: rolled };
    return { state: { ...rolled, phase: 'returning', coinReturns: outcome.coinReturns } };
  },
};
