import { type MouseEvent, type PointerEvent, useRef } from 'react';
import { useContainer } from '../../container/react.ts';
import { answerTap, type LastTap, type TapOptions } from './answerTap.ts';
import { isStrayTap } from './isStrayTap.ts';

export type { TapOptions };

/** The handlers that make an element a control of this app. */
export function useTap(options: TapOptions) {
  const container = useContainer();
  const last = useRef<LastTap>({ at: Number.NEGATIVE_INFINITY });
  const answer = (event: Event, kind: 'tap' | 'press') =>
    answerTap(container, options, { event, kind }, last.current);
  return {
    onClick(event: MouseEvent) {
      if (isStrayTap(event)) return;
      // A key or a screen reader gives a click without a finger.
      if (options.onPress && event.detail === 0) answer(event, 'press');
      else answer(event, 'tap');
    },
    onPointerDown(event: PointerEvent) {
      if (event.button === 0) answer(event, 'press');
    },
  };
}
