import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { Moving, ToyTray, useToy } from '../frame/ToyField.tsx';
import type { Pose } from '../frame/toyStage.ts';
import type { PlayableToy } from '../PlayableToy.ts';
import { arrow, board, coin, hit, miss, ring, room, striker } from './drawings.ts';
import css from './QuickCarrom.module.css';
import { colourOf, POCKET, pullOf, quickCarrom, STRIKER_RADIUS, type Table } from './quickCarrom.ts';

const EFFECTS = {
  hit: { drawing: hit, className: css.shout },
  miss: { drawing: miss, className: css.shout },
  coin: { drawing: coin, className: css.sunkCoin },
  striker: { drawing: striker, className: css.sunkStriker },
};

const ARROW_BEGINS = STRIKER_RADIUS + 8;
const ARROW_PER_PULL = 1.2;
const SHAFT_LENGTH = 10;

/** How the striker is pulled, if it is. */
function aimOf({ drag, phase }: Table) {
  if (drag?.kind !== 'pull' || phase !== 'aiming') return undefined;
  const { x, y, length } = pullOf(drag);
  return length > 0 ? { x: x / length, y: y / length, length } : undefined;
}

/** A point of the arrow, so far from where it begins. */
function onArrow(table: Table, way: (length: number) => number): Pose | undefined {
  const aim = aimOf(table);
  if (!aim) return undefined;
  const far = ARROW_BEGINS + way(aim.length * ARROW_PER_PULL);
  return {
    x: table.striker.x + aim.x * far,
    y: table.striker.y + aim.y * far,
    turn: Math.atan2(aim.y, aim.x),
    colour: colourOf(aim.length),
  };
}

function shaftPose(table: Table): Pose | undefined {
  const pose = onArrow(table, (length) => length / 2);
  return pose && { ...pose, stretch: (aimOf(table)!.length * ARROW_PER_PULL) / SHAFT_LENGTH };
}

const tipPose = (table: Table) => onArrow(table, (length) => length);
const ringPose = (table: Table) => aimOf(table) && { x: table.striker.x, y: table.striker.y };

/** The striker is pulled back and sends the coin into the pocket. */
function QuickCarrom() {
  const place = useToy((table: Table) => table.place);
  const effects = useToy((table: Table) => table.effects);
  return (
    <>
      <ToyTray of={board} />
      <Moving pose={() => POCKET}>
        <div role="img" aria-label="pocket" className={css.pocket} />
      </Moving>
      <Moving pose={(table: Table) => ({ x: table.coin.x, y: table.coin.y, thing: table.place })}>
        <div key={`${place.x} ${place.y}`} className={css.new}>
          <Drawing of={coin} label="coin" className={css.coin} />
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
      <Moving pose={({ striker: { x, y } }: Table) => ({ x, y })}>
        <Drawing of={striker} label="striker" className={css.striker} />
      </Moving>
      {effects.map((effect) => (
        <Moving key={`${effect.kind} ${effect.endsAt}`} pose={() => effect}>
          <Drawing of={EFFECTS[effect.kind].drawing} className={EFFECTS[effect.kind].className} />
        </Moving>
      ))}
    </>
  );
}

export default {
  rules: () => quickCarrom,
  room,
  Toy: QuickCarrom,
  isOnBoard: true,
  feedback: { right: { sound: 'success' }, wrong: { sound: 'error' } },
} satisfies PlayableToy<Table['place'], Table>;
