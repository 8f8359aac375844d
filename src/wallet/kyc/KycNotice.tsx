/*
 * Lays out one notice about the player's identity: a header with the title, a picture on the
 * sheet, the words, and below them whatever the caller adds.
 */
import type { ReactNode } from 'react';
import { PageHeader } from '../../ui/boards/PageHeader.tsx';
import { SheetPage } from '../../ui/layers/SheetPage.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import css from './KycNotice.module.css';

interface KycNoticeProps {
  readonly title: ReactNode;
  /** Stands on the sheet. */
  readonly picture: PictureName;
  /**
   * Without a heading no h2 is drawn.
   */
  readonly heading?: ReactNode;
  /**
   * Its paragraph is drawn in any case, so a message of false leaves an empty one.
   */
  readonly message: ReactNode;
  /**
   * Place for a button. It stands outside the block of words, directly on the sheet.
   */
  readonly children?: ReactNode;
}

/** A page that tells how it stands with the player's identity. */
export const KycNotice = ({ title, picture, heading, message, children }: KycNoticeProps) => (
  <SheetPage
    place="places/city.webp"
    header={<PageHeader title={title} />}
    figures={<Picture name={picture} className={css.picture} />}
  >
    <div className={css.words}>
      {heading && <h2 className={text.title}>{heading}</h2>}
      <p>{message}</p>
    </div>
    {children}
  </SheetPage>
);
