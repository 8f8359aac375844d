import { type CSSProperties, type ReactNode, useRef } from 'react';
import { useDrag } from '../controls/useDrag.ts';
import { isHeldAcross } from '../stageElement.ts';

interface DragDownProps {
  readonly children: ReactNode;
  readonly className?: string;
  readonly style?: CSSProperties | undefined;
  /** Without it the sheet stays where it is. */
  readonly onDown?: (() => void) | undefined;
}

/** Follows a finger that pulls it down, and springs back when it was not meant. Held across, it comes from the side. */
export function DragDown({ children, className, style, onDown }: DragDownProps) {
  const sheet = useRef<HTMLDivElement>(null);
  const moveTo = (distance: number, transition: string) =>
    Object.assign(sheet.current!.style, { transform: `translateY(${distance}px)`, transition });
  useDrag(
    sheet,
    onDown && {
      onMove: (distance) => !isHeldAcross() && moveTo(distance, 'none'),
      onEnd: (distance) => {
        if (isHeldAcross()) return;
        if (distance > sheet.current!.offsetHeight / 4) onDown();
        else moveTo(0, 'transform var(--release)');
      },
    },
  );
  return (
    <div ref={sheet} className={className} style={style}>
      {children}
    </div>
  );
}
