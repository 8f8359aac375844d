/*
 * Draws the board, the circle, the ball with its wake, and the rings left by sunk balls. The rules
 * count in shares of the board, and everything here is turned into lengths by `BOARD` just before
 * it is drawn. Each pose function derives place, size and opacity from the current state, so the
 * animations run on the rules' steps and need no timers.
 */
import type { CSSProperties, ReactNode } from 'react';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { Moving, ToyTray, useToy } from '../frame/ToyField.tsx';
import type { Pose } from '../frame/toyStage.ts';
import type { PlayableToy } from '../PlayableToy.ts';
import css from './CircleShot.module.css';
import { type CircleShotState, circleShot, middleOf, SUNK_LASTS_STEPS } from './circleShot.ts';
import { ball, board, circle, room, wake } from './drawings.ts';

const BOARD = 300;
const onBoard = ({ x, y }: { readonly x: number; readonly y: number }) => ({ x: x * BOARD, y: y * BOARD });

/** `by`: as a share of the board. */
const Sized = ({ by, children }: { readonly by: number; readonly children: ReactNode }) => (
  <div className={css.sized} style={{ '--size': by * BOARD } as CSSProperties}>
    {children}
  </div>
);

/** In shares of the board a step. */
const WAKE = { from: 0.003, whole: 0.012 };

/**
 * The direction and strength come from the smoothed `roll`, so the wake does not jump with each
 * reading. A speed of 0.006 gives an opacity of 0.5, and from 0.012 on it is full.
 */
function wakePose({ ballPosition, ballSize, roll }: CircleShotState): Pose | undefined {
  const speed = Math.hypot(roll.x, roll.y);
  if (speed < WAKE.from) return undefined;
  return {
    ...onBoard(middleOf(ballPosition, ballSize)),
    turn: Math.atan2(roll.y, roll.x),
    opacity: Math.min(1, speed / WAKE.whole),
  };
}

const OPENS_IN_STEPS = 8;

/** Each new circle opens. */
function circlePose({ targetPosition, targetSize, step, since }: CircleShotState): Pose {
  // The first circle has no `since` and is open from the start. A later one is half open after 4
  // steps, with size 0.7 and opacity 0.5.
  const open = since === undefined ? 1 : Math.min(1, (step - since) / OPENS_IN_STEPS);
  return {
    ...onBoard(middleOf(targetPosition, targetSize)),
    size: 0.4 + 0.6 * open,
    opacity: open,
    thing: targetPosition,
  };
}

/** A ring goes out from each circle that the ball has fallen into. More than these are never seen. */
const RINGS = [0, 1, 2];

const ringPose =
  (place: number) =>
  ({ effects, step }: CircleShotState): Pose | undefined => {
    // A place is just an index into the effects, so it may show another ring later; `thing` tells
    // which one it is.
    const sunk = effects[place];
    if (!sunk) return undefined;
    // Runs from 1 down towards 0. Squaring it makes the ring grow slowly at first and faster
    // later: at 0.5 the size is already 1.9 of the way from 1 to 2.2.
    const left = (sunk.endsAt - step) / SUNK_LASTS_STEPS;
    return { ...onBoard(sunk), size: 2.2 - 1.2 * left * left, opacity: left, thing: sunk };
  };

/** The ball rolls to where the phone is turned, and falls into the circle. */
function CircleShot() {
  const say = useText();
  // Both sizes are set by the difficulty at the start, and no step changes them.
  const ballSize = useToy((state: CircleShotState) => state.ballSize);
  const targetSize = useToy((state: CircleShotState) => state.targetSize);
  return (
    <>
      <ToyTray of={board} />
      <div className={css.floor}>
        <Moving pose={circlePose}>
          <Sized by={targetSize}>
            <Drawing of={circle} label={say.plain('games.things.circle')} />
          </Sized>
        </Moving>
      </div>
      {RINGS.map((place) => (
        <Moving key={place} pose={ringPose(place)}>
          <Sized by={targetSize}>
            <div className={css.ring} />
          </Sized>
        </Moving>
      ))}
      <Moving pose={wakePose}>
        <Sized by={ballSize}>
          <Drawing of={wake} />
        </Sized>
      </Moving>
      <Moving pose={({ ballPosition }: CircleShotState) => onBoard(middleOf(ballPosition, ballSize))}>
        <Sized by={ballSize}>
          <Drawing of={ball} label={say.plain('games.things.ball')} />
        </Sized>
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
  // The arrows beside the board show how it is played.
  needsWidth: 799,
  feedback: { right: { sound: 'success' } },
} satisfies PlayableToy<CircleShotState['targetPosition'], CircleShotState>;
