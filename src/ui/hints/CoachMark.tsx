import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { TrackedTapArea } from '../controls/TrackedTapArea.tsx';
import { useIsSeen } from '../lists/useIsSeen.ts';
import { BubbleBody, type BubbleLook } from './BubbleBody.tsx';
import { Floating } from './Floating.tsx';
import { Spotlight } from './Spotlight.tsx';

interface CoachMarkProps extends BubbleLook {
  /** What the hint is about. */
  readonly children: ReactNode;
  readonly content: ReactNode;
  /** Whether the hint may show at all. */
  readonly enabled: boolean;
  readonly delayMs?: number;
  /** For a hint that the player has asked for: what covers its view closes it, too. */
  readonly goesWhenCovered?: boolean;
  /** The player has seen the hint: it was tapped away, or its view went while it was showing. */
  readonly onDismiss: () => void;
  readonly className?: string;
}

const SEEN_SHARE = 0.7;
/** Too short to read the hint, so earlier taps were meant for something else. */
const IGNORE_TAPS_FOR_MS = 1500;

/** A hint that is shown once: all but its target is dimmed until the player taps. */
export function CoachMark({
  children,
  content,
  enabled,
  delayMs = 0,
  goesWhenCovered,
  onDismiss,
  className,
  ...look
}: CoachMarkProps) {
  const target = useRef<HTMLDivElement>(null);
  const [isDue, setIsDue] = useState(false);
  const [ignoresTaps, setIgnoresTaps] = useState(true);
  const isInView = useIsSeen(target, SEEN_SHARE, enabled);
  const isShown = enabled && isDue && isInView;

  useEffect(() => {
    if (!enabled) return;
    const timer = setTimeout(() => setIsDue(true), delayMs);
    return () => clearTimeout(timer);
  }, [enabled, delayMs]);

  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setIgnoresTaps(false), IGNORE_TAPS_FOR_MS);
    return () => clearTimeout(timer);
  }, [isShown]);

  const onGone = useEffectEvent(onDismiss);
  const wasShown = useRef(false);
  if (isShown) wasShown.current = true;
  useEffect(() => () => (wasShown.current ? onGone() : undefined), []);

  const dismiss = () => {
    wasShown.current = false;
    onDismiss();
  };
  const onCovered = useEffectEvent(() => goesWhenCovered && wasShown.current && dismiss());
  useEffect(() => {
    if (!isInView) onCovered();
  }, [isInView]);
  return (
    <div ref={target} className={className}>
      {children}
      {isShown && (
        <Floating onClose={dismiss}>
          <Spotlight target={target} busy={ignoresTaps} onTap={dismiss} />
          <BubbleBody target={target} {...look}>
            <TrackedTapArea hasText event="highlightDismissed" busy={ignoresTaps} onTap={dismiss}>
              {content}
            </TrackedTapArea>
          </BubbleBody>
        </Floating>
      )}
    </div>
  );
}
