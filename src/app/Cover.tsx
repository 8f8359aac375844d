import type { ReactNode } from 'react';
import styles from './Cover.module.css';

interface CoverProps {
  /** Lies over the app while there is one. */
  readonly by: ReactNode;
  readonly children: ReactNode;
}

/** A guard covers the app, it does not replace it: what was open is there again afterwards. */
export const Cover = ({ by, children }: CoverProps) => (
  <>
    <div className={styles.layer} inert={Boolean(by)}>
      {children}
    </div>
    {by && <div className={styles.layer}>{by}</div>}
  </>
);
