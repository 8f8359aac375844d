import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useRoundPlay } from '../frame/round.ts';
import { spotOf } from './ballFrames.ts';
import css from './CricketShot.module.css';
import type { CricketShotState } from './cricketShot.ts';
import { hit, low, missed, ready, swish, through } from './drawings.ts';

const POSES = { ready, hit, low, through, swish, missed };
type Pose = keyof typeof POSES;

/** The bat at the ball, then behind his head, and he is ready again. */
const SWING_MS = [120, 240] as const;
/** In `--px` of the field: further down the bat has to follow the ball. */
const LOW_FROM = 285;

/** All his poses lie over each other, painted, and a swing shows one after the other. */
export function Batsman({ ball }: { readonly ball: CricketShotState }) {
  const answer = useRoundPlay((round) => round.answer);
  const shownAtMs = useRoundPlay(({ play }) => play.shownAtMs);
  const man = useRef<HTMLDivElement>(null);
  const swing = useEffectEvent(() => {
    if (!answer) return;
    const isLow = spotOf(ball, answer.atMs - (shownAtMs ?? answer.atMs)).y > LOW_FROM;
    const poses: readonly Pose[] =
      answer.verdict === 'right' ? [isLow ? 'low' : 'hit', 'through'] : ['swish', 'missed'];
    const show = (pose: Pose, opacity: number, timing: KeyframeAnimationOptions) =>
      man.current!.querySelector(`[data-pose=${pose}]`)!.animate([{ opacity }, { opacity }], timing);
    const [first, second] = SWING_MS;
    const moves = [
      show('ready', 0, { duration: first + second }),
      show(poses[0]!, 1, { duration: first }),
      show(poses[1]!, 1, { duration: second, delay: first }),
    ];
    return () => {
      for (const move of moves) move.cancel();
    };
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each answer is a swing.
  useLayoutEffect(() => swing(), [answer]);
  return (
    <div ref={man} className={css.batsman} aria-hidden="true">
      {Object.entries(POSES).map(([pose, drawing]) => (
        <div key={pose} data-pose={pose}>
          <Drawing of={drawing} />
        </div>
      ))}
    </div>
  );
}
