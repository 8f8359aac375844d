import { type RefObject, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { SightScope } from '../../services/time/clock.ts';
import { type PlayOptions, playTimeline } from './playTimeline.ts';
import { type Timeline, valueAt } from './timeline.ts';

interface TimelineOptions extends Pick<PlayOptions, 'onFinished' | 'delayMs'> {
  /** Shows the timeline at this time instead of playing it. */
  readonly at?: number | undefined;
  /** For what styles cannot say: a text that counts, the matrix of a filter. */
  readonly onFrame?: (time: number) => void;
}

/**
 * Plays a timeline once the element is there, without rendering. Each track is a CSS variable on the element:
 * "opacity" is `var(--opacity)`, and the pair "offset" is `var(--offset-x)` and `var(--offset-y)`. A new
 * timeline object restarts it, so create it once.
 */
export function useTimeline<E extends HTMLElement>(
  timeline: Timeline,
  { at, ...options }: TimelineOptions = {},
): RefObject<E | null> {
  const target = useRef<E>(null);
  const sight = useContext(SightScope);
  const onEachFrame = useEffectEvent((time: number) => options.onFrame?.(time));
  const onFinished = useEffectEvent(() => options.onFinished?.());
  const { delayMs } = options;

  useEffect(() => {
    const element = target.current!;
    const onFrame = (time: number) => {
      write(element, timeline, time);
      onEachFrame(time);
    };
    if (at !== undefined) return onFrame(at);
    return playTimeline(timeline, {
      delayMs,
      onFrame,
      onFinished: () => onFinished(),
      isSeen: sight?.isSeen,
    });
  }, [timeline, at, delayMs, sight]);
  return target;
}

function write({ style }: HTMLElement, timeline: Timeline, time: number): void {
  for (const [name, track] of Object.entries(timeline)) {
    const value = valueAt(track, time);
    if (typeof value !== 'object') style.setProperty(`--${name}`, `${value}`);
    else if (value.length === 2) {
      style.setProperty(`--${name}-x`, `${value[0]}`);
      style.setProperty(`--${name}-y`, `${value[1]}`);
    }
  }
}
