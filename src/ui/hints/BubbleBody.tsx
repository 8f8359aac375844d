import { type CSSProperties, type ReactNode, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { classes } from '../classes.ts';
import { stageElement } from '../stageElement.ts';
import css from './BubbleBody.module.css';
import { placeBubble, type Side } from './placeBubble.ts';
import { useTargetBox } from './useTargetBox.ts';

export interface BubbleLook {
  /** Where it stands if there is room. */
  readonly side?: Side | undefined;
  readonly fill?: string | undefined;
  /** Of its border. */
  readonly line?: string | undefined;
  /** In `--px`. It is as wide as its text otherwise. */
  readonly width?: number | undefined;
}

export interface BubbleBodyProps extends BubbleLook {
  /** What it is about. */
  readonly target: RefObject<Element | null>;
  readonly children: ReactNode;
  /** Runs when a finger goes down beside bubble and target; the tap still does its own work. */
  readonly onTapElsewhere?: (() => void) | undefined;
  readonly className?: string | undefined;
}

/** The bubble without a layer, for callers that have one. */
export function BubbleBody(props: BubbleBodyProps) {
  const { target, side = 'above', fill, line, width, children, className, onTapElsewhere } = props;
  const bubble = useRef<HTMLDivElement>(null);
  const onElsewhere = useEffectEvent(() => onTapElsewhere?.());

  useTargetBox(target, bubble, (box, body, stage) => {
    const whole = { width: stage.offsetWidth, height: stage.offsetHeight };
    const own = { width: body.offsetWidth, height: body.offsetHeight };
    const found = placeBubble(box, own, whole, side, Math.min(whole.width, whole.height) / 40);
    body.dataset.side = found.side;
    body.style.translate = `${found.x}px ${found.y}px`;
    body.style.setProperty('--arrow', `${found.arrow}px`);
  });

  useEffect(() => {
    const stage = stageElement();
    const look = ({ target: tapped }: PointerEvent) => {
      const isOwn = [bubble.current, target.current].some((element) => element?.contains(tapped as Node));
      if (!isOwn) onElsewhere();
    };
    stage.addEventListener('pointerdown', look, { capture: true });
    return () => stage.removeEventListener('pointerdown', look, { capture: true });
  }, [target]);

  const look: CSSProperties & Record<`--${string}`, string | undefined> = {
    '--bubble': fill,
    '--bubble-edge': line ?? fill,
  };
  if (width !== undefined) look.width = `calc(${width} * var(--px))`;
  return (
    <div ref={bubble} className={css.place} style={look} role="status">
      <div className={classes(css.bubble, className)}>{children}</div>
    </div>
  );
}
