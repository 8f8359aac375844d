/*
 * Copies a text on a tap and then shows a bubble at the tapped area for a moment. `isCopied` alone
 * decides whether the bubble is there; the timer, a tap elsewhere and the bubble's own closing all
 * reset it.
 */
import { useEffect, useRef, useState } from 'react';
import { failureText } from '../../api/failures.ts';
import { useContainer } from '../../container/react.ts';
import { copyText } from '../../services/phone/clipboard.ts';
import { TrackedTapArea } from '../controls/TrackedTapArea.tsx';
import { showMessage } from '../layers/messages.ts';
import { Bubble, type BubbleOpener } from './Bubble.tsx';

type CopyBubbleProps = BubbleOpener & {
  /** What a tap copies. */
  readonly text: string;
  /** Said when it is in the clipboard: "Code copied". */
  readonly message: string;
};

const SHOWN_MS = 1000;

/** A text that each tap copies. A bubble confirms it. */
export function CopyBubble({ text, message, ...area }: CopyBubbleProps) {
  const container = useContainer();
  const target = useRef<HTMLButtonElement>(null);
  const [isCopied, setIsCopied] = useState(false);
  const hide = () => setIsCopied(false);

  useEffect(() => {
    if (!isCopied) return;
    // Copying again while the bubble shows leaves `isCopied` true, so the timer is not restarted:
    // after taps at 0 and 600 ms the bubble still goes at about 1000 ms.
    const timer = setTimeout(() => setIsCopied(false), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isCopied]);

  const copy = async () => {
    if (await copyText(container, text)) setIsCopied(true);
    else showMessage(container, failureText(undefined, container));
  };
  return (
    <>
      <TrackedTapArea {...area} ref={target} onTap={copy} />
      {isCopied && (
        <Bubble target={target} onClose={hide} onTapElsewhere={hide}>
          {message}
        </Bubble>
      )}
    </>
  );
}
