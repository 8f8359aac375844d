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
      const { nativeEvent, detail } = event;
      // A key or a screen reader gives a click without a finger.
      if (options.onPress && detail === 0) answer(nativeEvent, 'press');
      else answer(nativeEvent, 'tap');
    },
    onPointerDown({ nativeEvent, button }: PointerEvent) {
      if (button === 0) answer(nativeEvent, 'press');
    },
  };
}
