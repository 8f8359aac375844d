import { createContext, type MouseEvent, type PointerEvent, useContext, useMemo } from 'react';
import { useProvider } from '../../container/react.ts';
import { type RoundKey, type RoundPlay, roundPlayNotifierProvider } from './roundPlay.ts';

/** What the frame gives to the game that it holds. */
export interface Round {
  readonly key: RoundKey;
  /** `steadyMs`: when the finger came down, which is the event's `timeStamp`. */
  readonly answer: (touch: unknown, steadyMs: number) => void;
}

export const RoundScope = createContext<Round | undefined>(undefined);

function useRound(): Round {
  const round = useContext(RoundScope);
  if (!round) throw new Error('This view stands outside a round');
  return round;
}

/**
 * `const touch = useTouch()`, then `<button {...touch('RED')}>`. It answers when the finger comes down, whatever other
 * fingers do. A keyboard and a screen reader give a click without a finger.
 */
export function useTouch<Touch>() {
  const { answer } = useRound();
  return useMemo(
    () => (touch: Touch) => ({
      onPointerDown: (event: PointerEvent) => event.button === 0 && answer(touch, event.timeStamp),
      onClick: (event: MouseEvent) => event.detail === 0 && answer(touch, event.timeStamp),
    }),
    [answer],
  );
}

/** For a game that shows more of the play than the puzzle, such as the touches made on it. */
export const useRoundPlay = <T>(select: (round: RoundPlay) => T): T =>
  useProvider(roundPlayNotifierProvider(useRound().key), select);
