import { FallingPaper } from './FallingPaper.tsx';
import type { PaperPart } from './fallingPaper.ts';
import type { LightPart } from './lightUp.ts';
import css from './Party.module.css';
import { TurningLight } from './TurningLight.tsx';

/** Behind money that has just been won. */
export const Party = ({ part }: { readonly part: (name: LightPart | PaperPart) => object }) => (
  <>
    <TurningLight part={part} className={css.light} />
    <FallingPaper part={part} />
  </>
);
