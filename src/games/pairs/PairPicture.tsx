/*
 * Shows the picture that belongs to a pair's key, composing the SVG anew from the key on each
 * render.
 */
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { pairDrawing } from './pairDrawing.ts';
import { type PairKey, pairLabel } from './pairs.ts';

interface PairPictureProps {
  readonly of: PairKey;
  readonly className?: string | undefined;
}

export const PairPicture = ({ of, className }: PairPictureProps) => (
  <Drawing of={pairDrawing(of)} label={pairLabel(of)} className={className} />
);
