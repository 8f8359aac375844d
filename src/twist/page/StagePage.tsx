/*
 * Frames a page with the stage picture behind it, a head with a back key, a title and an optional
 * clock, and the given children below.
 */
import type { ReactNode } from 'react';
import { useNavigation } from '../../navigation/navigation.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './StagePage.module.css';

interface StagePageProps {
  /**
   * Stands inside the h1, so it should be text or inline elements and no block of its own.
   */
  readonly title: ReactNode;
  /** At the right end of the head. */
  readonly clock?: ReactNode;
  readonly children: ReactNode;
}

/** The studio of the live show, with a head and what stands on the stage. */
export function StagePage({ title, clock, children }: StagePageProps) {
  const say = useText();
  // The back key leaves through this shared navigation and not through a prop, so a page on this
  // stage has no callback with which to hold the player back.
  const navigation = useNavigation();
  return (
    <main className={css.page}>
      <Place name="places/stage.webp" fade={0} className={css.place} />
      <header className={css.head}>
        <GlyphKey
          glyph="back"
          label={say.plain('kit.back')}
          button="back"
          playsSound={false}
          onTap={() => navigation.popOrGoHome()}
        />
        <h1 className={`${text.title} ${text.inked}`}>{title}</h1>
        <div className={css.clock}>{clock}</div>
      </header>
      <div className={css.content}>{children}</div>
    </main>
  );
}
