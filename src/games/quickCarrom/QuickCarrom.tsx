/*
 * Draws the carrom table from the state that the rules step forward. What appears and disappears,
 * such as sinking discs and shouts, is read with useToy and decides which elements there are.
 * Where things are is given to Moving as functions from the state to a pose. The ring, shaft and
 * tip of the aiming arrow all rest on aimOf, so they come and go together.
 */
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Moving, ToyTray, useToy } from '../frame/ToyField.tsx';
import type { Pose } from '../frame/toyStage.ts';
import type { PlayableToy } from '../PlayableToy.ts';
import type { Effect } from '../rules/toy.ts';
import { arrow, board, coin, hit, miss, ring, room, striker } from './drawings.ts';
import css from './QuickCarrom.module.css';
import {
  colourOf,
  POCKET,
  pullOf,
  type QuickCarromState,
  quickCarrom,
  SINKS_IN_STEPS,
  STRIKER_RADIUS,
} from './quickCarrom.ts';

const SHOUTS = { hit, miss };
const SUNK = {
  coin: { of: coin, className: css.coin },
  striker: { of: striker, className: css.striker },
};

/** It tips over the pocket's edge and falls to its middle. */
function sunkPose({ x, y, endsAt }: Effect<string>, { step }: QuickCarromState): Pose {
  // Falls from 1 when the disc is caught to 0 at its end. With 6 of the 12 steps left it is 0.5:
  // half way to the middle, at size 0.75 and still opaque. Only after that does it fade.
  const left = (endsAt - step) / SINKS_IN_STEPS;
  return {
    x: POCKET.x + (x - POCKET.x) * left,
    y: POCKET.y + (y - POCKET.y) * left,
    size: 0.5 + left / 2,
    opacity: Math.min(1, left * 2),
  };
}

/**
 * The arrow begins 8 units outside the striker's rim, 30 from its middle.
 */
const ARROW_BEGINS = STRIKER_RADIUS + 8;
const ARROW_PER_PULL = 1.2;
const SHAFT_LENGTH = 10;

/** How the striker is pulled, if it is. */
function aimOf({ drag, phase }: QuickCarromState) {
  // A pull that is still too short to shoot has an arrow, too.
  if (drag?.kind !== 'pull' || phase !== 'aiming') return undefined;
  const { x, y, length } = pullOf(drag);
  // A drag stays a pull even when the finger comes back to where it began. Its length is then 0,
  // which must not be divided by.
  return length > 0 ? { x: x / length, y: y / length, length } : undefined;
}

/** A point of the arrow, so far from where it begins. */
function onArrow(table: QuickCarromState, way: (length: number) => number): Pose | undefined {
  const aim = aimOf(table);
  if (!aim) return undefined;
  // For a pull of 50 the arrow is 60 long: the tip lies 30 + 60 = 90 from the striker's middle,
  // the shaft's middle 30 + 30 = 60.
  const far = ARROW_BEGINS + way(aim.length * ARROW_PER_PULL);
  return {
    x: table.striker.x + aim.x * far,
    y: table.striker.y + aim.y * far,
    turn: Math.atan2(aim.y, aim.x),
    colour: colourOf(aim.length),
  };
}

function shaftPose(table: QuickCarromState): Pose | undefined {
  const pose = onArrow(table, (length) => length / 2);
  // There is a pose only if there is an aim, so the second aimOf cannot be undefined. A pull of 50
  // stretches the shaft 60 / 10 = 6 times.
  return pose && { ...pose, stretch: (aimOf(table)!.length * ARROW_PER_PULL) / SHAFT_LENGTH };
}

const tipPose = (table: QuickCarromState) => onArrow(table, (length) => length);
const ringPose = (table: QuickCarromState) => aimOf(table) && { x: table.striker.x, y: table.striker.y };

/** The striker is pulled back and sends the coin into the pocket. */
function QuickCarrom() {
  const say = useText();
  // Its coordinates are the key of the coin's element, so a newly dealt place mounts the coin
  // afresh, while a coin that glides back to its old place keeps its element.
  const place = useToy((table: QuickCarromState) => table.place);
  const sunk = useToy((table: QuickCarromState) => table.sunk);
  const shouts = useToy((table: QuickCarromState) => table.shouts);
  return (
    <>
      <ToyTray of={board} />
      <Moving pose={() => POCKET}>
        <div role="img" aria-label={say.plain('games.things.pocket')} className={css.pocket} />
      </Moving>
      {sunk.map((disc) => (
        <Moving key={disc.endsAt} pose={(table: QuickCarromState) => sunkPose(disc, table)}>
          <Drawing {...SUNK[disc.kind]} />
        </Moving>
      ))}
      <Moving pose={(table: QuickCarromState) => ({ x: table.coin.x, y: table.coin.y, thing: table.place })}>
        <div key={`${place.x} ${place.y}`} className={css.new}>
          <Drawing of={coin} label={say.plain('games.things.coin')} className={css.coin} />
        </div>
      </Moving>
      <Moving pose={ringPose}>
        <Drawing of={ring} className={css.ring} />
      </Moving>
      <Moving pose={shaftPose}>
        <div className={css.shaft} />
      </Moving>
      <Moving pose={tipPose}>
        <Drawing of={arrow} className={css.tip} />
      </Moving>
      <Moving pose={({ striker: { x, y } }: QuickCarromState) => ({ x, y })}>
        <Drawing of={striker} label={say.plain('games.things.striker')} className={css.striker} />
      </Moving>
      {shouts.map((shout) => (
        <Moving key={shout.endsAt} pose={() => shout}>
          <Drawing of={SHOUTS[shout.kind]} className={css.shout} />
        </Moving>
      ))}
    </>
  );
}

/**
 * The keys of `feedback` are the verdicts of a step. A shot that pockets nothing gives no verdict.
 */
export default {
  rules: () => quickCarrom,
  room,
  Toy: QuickCarrom,
  isOnBoard: true,
  feedback: { right: { sound: 'success' }, wrong: { sound: 'error' } },
} satisfies PlayableToy<QuickCarromState['place'], QuickCarromState>;
