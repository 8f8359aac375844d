import type { ReactNode } from 'react';
import { PageHeader } from '../ui/boards/PageHeader.tsx';
import { ScrollPage } from '../ui/layers/ScrollPage.tsx';
import css from './StaffPage.module.css';

interface StaffPageProps {
  readonly title: string;
  readonly children: ReactNode;
}

/** A page for staff: a title, and below it the content, which scrolls. */
export const StaffPage = ({ title, children }: StaffPageProps) => (
  <ScrollPage className={css.staff} head={<PageHeader title={title} />}>
    {children}
  </ScrollPage>
);
