/*
 * Opens a bubble beside the tapped area and closes it after `durationMs`, on a tap elsewhere, or
 * when its layer closes. The bubble's look is split off from the props, and the rest goes to the
 * tap area.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { TrackedTapArea } from '../controls/TrackedTapArea.tsx';
import { Bubble, type BubbleOpener } from './Bubble.tsx';
import type { BubbleLook } from './BubbleBody.tsx';

type TapTooltipProps = BubbleOpener &
  BubbleLook & {
    readonly content: ReactNode;
    readonly durationMs?: number;
    readonly onOpen?: () => void;
  };

/** Explains what it holds, mostly an info sign, in a bubble. On a tappable card it answers alone. */
export function TapTooltip({
  content,
  durationMs = 4000,
  onOpen,
  side,
  fill,
  line,
  width,
  ...area
}: TapTooltipProps) {
  const target = useRef<HTMLButtonElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);

  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => setIsOpen(false), durationMs);
    return () => clearTimeout(timer);
  }, [isOpen, durationMs]);

  const open = () => {
    setIsOpen(true);
    // A tap while the bubble is open changes nothing: `onOpen` is not called again, and the timer,
    // which depends on `isOpen`, runs on.
    if (!isOpen) onOpen?.();
  };
  return (
    <>
      <TrackedTapArea {...area} ref={target} onTap={open} />
      {isOpen && (
        <Bubble
          target={target}
          side={side}
          fill={fill}
          line={line}
          width={width}
          onClose={close}
          onTapElsewhere={close}
        >
          {content}
        </Bubble>
      )}
    </>
  );
}
