import type { CSSProperties } from 'react';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { Moving, ToyTray, useToy } from '../frame/ToyField.tsx';
import type { Pose } from '../frame/toyStage.ts';
import type { PlayableToy } from '../PlayableToy.ts';
import css from './CircleShot.module.css';
import { type CircleShotState, circleShot, middleOf } from './circleShot.ts';
import { ball, board, circle, room, wake } from './drawings.ts';

const BOARD = 300;
const onBoard = ({ x, y }: { readonly x: number; readonly y: number }) => ({ x: x * BOARD, y: y * BOARD });
const sized = (share: number) => ({ '--size': share * BOARD }) as CSSProperties;

/** In shares of the board a step. */
const WAKE = { from: 0.003, whole: 0.012 };

function wakePose({ ballPosition, ballSize, roll }: CircleShotState): Pose | undefined {
  const speed = Math.hypot(roll.x, roll.y);
  if (speed < WAKE.from) return undefined;
  return {
    ...onBoard(middleOf(ballPosition, ballSize)),
    turn: Math.atan2(roll.y, roll.x),
    opacity: Math.min(1, speed / WAKE.whole),
  };
}

/** The ball rolls to where the phone is turned, and falls into the circle. */
function CircleShot() {
  const ballSize = useToy((state: CircleShotState) => state.ballSize);
  const targetSize = useToy((state: CircleShotState) => state.targetSize);
  const target = useToy((state: CircleShotState) => state.targetPosition);
  const effects = useToy((state: CircleShotState) => state.effects);
  return (
    <>
      <ToyTray of={board} />
      <div className={css.floor}>
        <Moving pose={() => ({ ...onBoard(middleOf(target, targetSize)), thing: target })}>
          <div key={`${target.x} ${target.y}`} className={css.circle} style={sized(targetSize)}>
            <Drawing of={circle} label="circle" />
          </div>
        </Moving>
      </div>
      {effects.map((effect) => (
        <Moving key={effect.endsAt} pose={() => onBoard(effect)}>
          <div className={css.sunk} style={sized(targetSize)} />
        </Moving>
      ))}
      <Moving pose={wakePose}>
        <div className={css.ball} style={sized(ballSize)}>
          <Drawing of={wake} />
        </div>
      </Moving>
      <Moving pose={({ ballPosition }: CircleShotState) => onBoard(middleOf(ballPosition, ballSize))}>
        <div className={css.ball} style={sized(ballSize)}>
          <Drawing of={ball} label="ball" />
        </div>
      </Moving>
    </>
  );
}

export default {
  rules: () => circleShot,
  room,
  Toy: CircleShot,
  isOnBoard: true,
  feelsTurns: true,
  feedback: { right: { sound: 'success' } },
} satisfies PlayableToy<CircleShotState['targetPosition'], CircleShotState>;
