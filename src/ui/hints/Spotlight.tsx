import { type RefObject, useRef } from 'react';
import { useTap } from '../controls/useTap.ts';
import css from './Spotlight.module.css';
import { useTargetBox } from './useTargetBox.ts';

interface SpotlightProps {
  readonly target: RefObject<Element | null>;
  readonly onTap: () => void;
  readonly busy: boolean;
}

/** A veil over the whole stage with a hole at the target. It takes all taps, those on the target too. */
export function Spotlight({ target, onTap, busy }: SpotlightProps) {
  const veil = useRef<HTMLDivElement>(null);
  useTargetBox(target, veil, ({ x, y, width, height }, { style }) => {
    const box = { '--x': x, '--y': y, '--width': width, '--height': height };
    for (const [name, length] of Object.entries(box)) style.setProperty(name, `${length}px`);
  });
  const beside = useTap({ busy, onTap });
  const onTarget = useTap({ busy, onTap, event: 'highlightDismissed', properties: { button: 'portal' } });
  // The hint's own text is the button for keys and screen readers.
  return (
    <div ref={veil} className={css.veil} aria-hidden="true" {...beside}>
      <i className={css.dark} />
      <div className={css.target} {...onTarget} />
    </div>
  );
}
