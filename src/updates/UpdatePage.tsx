import type { ReactNode } from 'react';
import { useProvider } from '../container/react.ts';
import { classes } from '../ui/classes.ts';
import { TerracePage } from '../ui/layers/TerracePage.tsx';
import text from '../ui/text/text.module.css';
import { appDownloadProvider } from './data/appDownload.ts';
import css from './UpdatePage.module.css';

interface UpdatePageProps {
  readonly title: ReactNode;
  readonly header?: ReactNode;
  readonly children: ReactNode;
}

/** The old app is called, and has its beard cut while the new one comes. */
export function UpdatePage({ title, header, children }: UpdatePageProps) {
  const isUnderWay = useProvider(appDownloadProvider, ({ phase }) => phase !== 'free');
  return (
    <TerracePage
      title={<h1 className={classes(text.title, text.inked, css.title)}>{title}</h1>}
      figure={isUnderWay ? 'no_internet/shave.webp' : 'no_internet/announcement.webp'}
      header={header}
    >
      {children}
    </TerracePage>
  );
}
