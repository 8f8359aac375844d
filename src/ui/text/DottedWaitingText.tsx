import { useEffect, useRef } from 'react';
import { isCovered } from '../../navigation/covered.ts';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import css from './DottedWaitingText.module.css';
import { MarkupText } from './MarkupText.tsx';
import text from './text.module.css';

const NEXT_DOT_AFTER_MS = 400;

/** A text whose dots come one after another. Its width stays the same. */
export function DottedWaitingText({
  text: words,
  className = text.head,
}: {
  text: string;
  className?: string;
}) {
  const dots = useRef<HTMLSpanElement>(null);
  // An animation would take a layer for each dot, which a list with many such texts pays for in every frame of a fling.
  useEffect(() => {
    if (prefersReducedMotion()) return;
    const element = dots.current!;
    let count = 0;
    const timer = setInterval(() => {
      if (isCovered(element)) return;
      count = (count + 1) % 4;
      element.dataset.count = String(count);
    }, NEXT_DOT_AFTER_MS);
    return () => clearInterval(timer);
  }, []);
  return (
    <p className={className}>
      <MarkupText text={words} />
      <span ref={dots} className={css.dots} aria-hidden="true">
        <i>.</i>
        <i>.</i>
        <i>.</i>
      </span>
    </p>
  );
}
