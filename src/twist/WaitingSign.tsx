/*
 * Shows a picture in place of points or results that are still awaited. The label on the span is
 * built from `what`, so 'points' reads the text `twist.pointsWait`.
 */
import { Picture } from '../ui/pictures/Picture.tsx';
import { useText } from '../ui/text/useText.tsx';
import css from './WaitingSign.module.css';

interface WaitingSignProps {
  /** What has not come through the network yet. */
  readonly what: 'points' | 'results';
  readonly className?: string | undefined;
}

export function WaitingSign({ what, className }: WaitingSignProps) {
  const say = useText();
  return (
    <span className={className} role="img" aria-label={say.plain(`twist.${what}Wait`)}>
      <Picture name="things/sand.svg" className={css.sand} />
    </span>
  );
}
