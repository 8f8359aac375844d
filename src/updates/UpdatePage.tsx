/*
 * Sets a title, an optional header and the content on a terrace page with one of two pictures. The
 * announcement stands there while the download's phase is 'free', the other picture in every other
 * phase, so also before the first percent and during the installation.
 */
import { type ReactNode, useEffect } from 'react';
import { useProvider } from '../container/react.ts';
import { classes } from '../ui/classes.ts';
import { TerracePage } from '../ui/layers/TerracePage.tsx';
import { preparePicture } from '../ui/pictures/Picture.tsx';
import text from '../ui/text/text.module.css';
import { appDownloadProvider } from './data/appDownload.ts';
import css from './UpdatePage.module.css';

const UNDER_WAY = 'no_internet/shave.webp';

interface UpdatePageProps {
  readonly title: ReactNode;
  readonly header?: ReactNode;
  readonly children: ReactNode;
}

/** The frame of the pages about updates. Its picture changes during a download. */
export function UpdatePage({ title, header, children }: UpdatePageProps) {
  useEffect(() => {
    // The second picture is prepared when the page opens, before a download needs it. The cleanup
    // mentions `ready` so that the result stays referenced as long as the page is there.
    const ready = preparePicture(UNDER_WAY);
    return () => void ready;
  }, []);
  // Only this yes or no is taken from the state; the percentage does not matter here.
  const isUnderWay = useProvider(appDownloadProvider, ({ phase }) => phase !== 'free');
  return (
    <TerracePage
      title={<h1 className={classes(text.title, text.inked, css.title)}>{title}</h1>}
      figure={isUnderWay ? UNDER_WAY : 'no_internet/announcement.webp'}
      header={header}
    >
      {children}
    </TerracePage>
  );
}
