import { Picture } from '../../ui/pictures/Picture.tsx';
import css from './FallingPaper.module.css';
import type { PaperPart } from './fallingPaper.ts';

/** Coloured scraps over the whole stage. */
export const FallingPaper = ({ part }: { readonly part: (name: PaperPart) => object }) => (
  <div className={css.sky} aria-hidden="true">
    <div {...part('paper')} className={css.fall}>
      {([1, 2] as const).map((sheet) => (
        <div key={sheet} {...part(`paper${sheet}`)} className={css.fall}>
          <Picture name={`show/paper_${sheet}.svg`} className={css.sheet} />
          <Picture name={`show/paper_${sheet}.svg`} className={css.sheet} />
        </div>
      ))}
    </div>
  </div>
);
