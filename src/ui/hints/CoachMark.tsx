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
  /** Milliseconds before it shows. */
  readonly delay?: number;
  /** The player has seen the hint: it was tapped away, or its view went while it was showing. */
  readonly onDismiss: () => void;
  readonly className?: string;
}

const SEEN_SHARE = 0.7;
/** Nobody reads a hint faster, so earlier taps were meant for something else. */
const DEAF_TIME = 1500;

/** A hint for the first time: all goes dark but its target, until the player taps anywhere. */
export function CoachMark({
  children,
  content,
  enabled,
  delay = 0,
  onDismiss,
  className,
  ...look
}: CoachMarkProps) {
  const target = useRef<HTMLDivElement>(null);
  const [isDue, setIsDue] = useState(false);
  const [isDeaf, setIsDeaf] = useState(true);
  const isInView = useIsSeen(target, SEEN_SHARE, enabled);
  const isShown = enabled && isDue && isInView;

  useEffect(() => {
    if (!enabled) return;
    const timer = setTimeout(() => setIsDue(true), delay);
    return () => clearTimeout(timer);
  }, [enabled, delay]);

  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setIsDeaf(false), DEAF_TIME);
    return () => clearTimeout(timer);
  }, [isShown]);

  const onGone = useEffectEvent(onDismiss);
  const wasShown = useRef(false);
  if (isShown) wasShown.current = true;
  useEffect(() => () => (wasShown.current ? onGone() : undefined), []);

  const onTap = () => {
    wasShown.current = false;
    onDismiss();
  };
  return (
    <div ref={target} className={className}>
      {children}
      {isShown && (
        <Floating onClose={onTap}>
          <Spotlight target={target} busy={isDeaf} onTap={onTap} />
          <BubbleBody target={target} {...look}>
            <TrackedTapArea hasText event="highlightDismissed" busy={isDeaf} onTap={onTap}>
              {content}
            </TrackedTapArea>
          </BubbleBody>
        </Floating>
      )}
    </div>
  );
}
