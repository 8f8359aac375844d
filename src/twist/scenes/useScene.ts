/*
 * Turns the tracks of a scene into browser animations on the elements that carry a `data-part`.
 * `animate` builds them, and `useScene` sets their place and speed from the round's time, so React
 * has no part in the single frames.
 */
import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { RoundTime } from '../../games/rules/roundTime.ts';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import { framesOf } from './framesOf.ts';
import type { Scene } from './scene.ts';
import { sceneTime } from './sceneTime.ts';
import { useSceneSounds } from './useSceneSounds.ts';

interface Played<Part extends string> {
  /** Of what holds all parts. */
  readonly stage: RefObject<HTMLDivElement | null>;
  /** `<img {...part('crown')} />` moves as the scene says of "crown". */
  readonly part: (name: Part) => { readonly 'data-part': Part };
}

const part = <Part extends string>(name: Part) => ({ 'data-part': name });

/**
 * Plays a scene from where it is now, without rendering. A pause holds it. Who wants less motion sees one frame of it.
 */
export function useScene<Part extends string>(scene: Scene<Part>, time: RoundTime): Played<Part> {
  const stage = useRef<HTMLDivElement>(null);
  // Runs before the browser paints, so that no part is seen in its unmoved state first.
  useLayoutEffect(() => {
    const isStill = prefersReducedMotion();
    const animations = animate(stage.current!, scene);
    for (const animation of animations) {
      animation.currentTime = isStill ? (scene.stillAt ?? scene.lasts) : Math.max(0, sceneTime(scene, time));
      // A scene of 5000 ms in a round time of 10000 ms runs at 0.5, in step with `sceneTime`.
      animation.playbackRate = scene.lasts / time.lengthMs;
      if (isStill || time.pausedAtMs !== undefined) animation.pause();
    }
    // Without this, the animations of an earlier scene or time would stay on the elements beside
    // the new ones.
    return () => {
      for (const animation of animations) animation.cancel();
    };
  }, [scene, time]);
  useSceneSounds(scene, time);
  return { stage, part };
}

function animate(stage: HTMLElement, { tracks }: Scene): Animation[] {
  return [...stage.querySelectorAll<HTMLElement>('[data-part]')].flatMap((element) => {
    // Each `data-part` in the stage needs a track of that name, or this throws. `repeats` is taken
    // out because the other keys each become an animation of their own.
    const { repeats, ...motion } = tracks[element.dataset.part!]!;
    return (Object.keys(motion) as (keyof typeof motion)[]).map((property) => {
      const { frames, timing } = framesOf(property, motion[property]!);
      return element.animate(frames, { ...timing, iterations: repeats ? Infinity : 1 });
    });
  });
}
