/*
 * Wraps its children in a box and, while `visible` is true, gives that box a bubble with one
 * button. It keeps no visibility of its own: a tap on the button reports the event and then calls
 * `onDismiss`, and the bubble goes only when the owner answers by passing `visible` as false.
 */
import { type ReactNode, useRef } from 'react';
import { useContainer } from '../../container/react.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Bubble } from '../../ui/hints/Bubble.tsx';
import type { Side } from '../../ui/hints/placeBubble.ts';
import { useText } from '../../ui/text/useText.tsx';
import css from './GotItTooltip.module.css';

interface GotItTooltipProps {
  readonly children: ReactNode;
  readonly visible: boolean;
  readonly onDismiss: () => void;
  readonly side?: Side;
  readonly className?: string;
}

/** A key beside what a hint has just explained. It stays until `visible` turns false. */
export function GotItTooltip({ children, visible, onDismiss, side, className }: GotItTooltipProps) {
  const say = useText();
  const container = useContainer();
  const target = useRef<HTMLDivElement>(null);
  // Serves the button alone. `Bubble` gets `onDismiss` directly as `onClose`, so a close from
  // there reaches the owner without a `highlightDismissed` event from here.
  const dismiss = () => {
    trackEvent(container, 'highlightDismissed', { button: 'Got it!' });
    onDismiss();
  };
  return (
    <div ref={target} className={className}>
      {children}
      {visible && (
        <Bubble target={target} side={side} fill="var(--lift)" className={css.late} onClose={onDismiss}>
          <OutlinedButton button="highlighterSkip" width={114} playsSound={false} onTap={dismiss}>
            {say('kit.gotIt')}
          </OutlinedButton>
        </Bubble>
      )}
    </div>
  );
}
