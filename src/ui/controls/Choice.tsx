import type { ReactNode } from 'react';
import segments from './segments.module.css';
import { type TapOptions, useTap } from './useTap.ts';

interface ChoiceProps extends TapOptions {
  readonly isChosen: boolean;
  readonly children: ReactNode;
  /** Looks like one of several segments without it. */
  readonly className?: string | undefined;
}

/** One of several choices, of which one is chosen. */
export function Choice({ isChosen, children, className = segments.segment, ...options }: ChoiceProps) {
  const tap = useTap(options);
  return (
    // biome-ignore lint/a11y/useSemanticElements: it looks and sounds like every other control.
    <button type="button" role="radio" aria-checked={isChosen} className={className} {...tap}>
      {children}
    </button>
  );
}
