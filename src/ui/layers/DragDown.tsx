import { type CSSProperties, type ReactNode, useRef } from 'react';
import { useDrag } from '../controls/useDrag.ts';
import { isLandscape } from '../stageElement.ts';

interface DragDownProps {
  readonly children: ReactNode;
  readonly className?: string;
  readonly style?: CSSProperties | undefined;
  /** Without it the sheet stays where it is. */
  readonly onDown?: (() => void) | undefined;
}

/** Follows a finger that drags it down, and springs back after a short drag. In landscape it cannot be dragged. */
export function DragDown({ children, className, style, onDown }: DragDownProps) {
  const sheet = useRef<HTMLDivElement>(null);
  const moveTo = (distance: number, transition: string) =>
    Object.assign(sheet.current!.style, { transform: `translateY(${distance}px)`, transition });
  useDrag(
    sheet,
    onDown && {
      onMove: (distance) => !isLandscape() && moveTo(distance, 'none'),
      onEnd: (distance) => {
        if (isLandscape()) return;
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
