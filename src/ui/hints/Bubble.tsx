import type { ReactNode } from 'react';
import type { Named } from '../controls/TrackedTapArea.tsx';
import type { TapOptions } from '../controls/useTap.ts';
import { BubbleBody, type BubbleBodyProps } from './BubbleBody.tsx';
import { Floating } from './Floating.tsx';

/** A tap area that answers with a bubble. */
export type BubbleOpener = Omit<TapOptions, 'onTap' | 'onPress'> &
  Named & { readonly children: ReactNode; readonly className?: string };

interface BubbleProps extends BubbleBodyProps {
  /** The Back key, or leaving the page, took it away. */
  readonly onClose: () => void;
}

/** A few words with an arrow to what they are about. It follows its target and never leaves the stage. */
export const Bubble = ({ onClose, ...props }: BubbleProps) => (
  <Floating onClose={onClose}>
    <BubbleBody {...props} />
  </Floating>
);
