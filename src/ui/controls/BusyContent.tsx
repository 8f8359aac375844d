import type { ReactNode } from 'react';
import { classes } from '../classes.ts';
import { LogoLoader } from '../motion/LogoLoader.tsx';
import css from './BusyContent.module.css';

interface BusyContentProps {
  readonly isBusy: boolean;
  readonly className?: string;
  readonly children: ReactNode;
}

/** While it is busy, the loader covers the content, which keeps its size. */
export const BusyContent = ({ isBusy, className, children }: BusyContentProps) => (
  <>
    <div className={classes(className, isBusy && css.hidden)} inert={isBusy}>
      {children}
    </div>
    {isBusy && (
      <div className={css.loader}>
        <LogoLoader />
      </div>
    )}
  </>
);
