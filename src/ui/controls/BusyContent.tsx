import type { ReactNode } from 'react';
import { classes } from '../classes.ts';
import { LogoLoader } from '../motion/LogoLoader.tsx';
import css from './BusyContent.module.css';

interface BusyContentProps {
  readonly isBusy: boolean;
  readonly className?: string;
  /** Below the loader. */
  readonly note?: ReactNode;
  readonly children: ReactNode;
}

/** While it is busy, the loader covers the content, which keeps its size. */
export const BusyContent = ({ isBusy, className, note, children }: BusyContentProps) => (
  <>
    <div className={classes(className, isBusy && css.hidden)} inert={isBusy}>
      {children}
    </div>
    {isBusy && (
      <div className={css.loader}>
        <LogoLoader />
        {note && (
          <div className={css.note} role="status">
            {note}
          </div>
        )}
      </div>
    )}
  </>
);
