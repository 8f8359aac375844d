import type { ReactNode } from 'react';
import { PageHeader } from '../ui/boards/PageHeader.tsx';
import { classes } from '../ui/classes.ts';
import css from './StaffPage.module.css';

interface StaffPageProps {
  readonly title: string;
  readonly children: ReactNode;
}

/** A page of staff: a title, and what scrolls below it. */
export const StaffPage = ({ title, children }: StaffPageProps) => (
  <main className={classes(css.page, css.head)}>
    <PageHeader title={title} />
    <div className={css.content}>{children}</div>
  </main>
);
