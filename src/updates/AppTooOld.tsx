/*
 * Shows the update page with its download section and a link to the notes. A single flag lays the
 * release notes over that page and makes it inert meanwhile; closing the notes clears the flag.
 */
import { useEffect, useState } from 'react';
import { useContainer } from '../container/react.ts';
import { navigationProvider } from '../navigation/navigation.ts';
import { useText } from '../ui/text/useText.tsx';
import css from './AppTooOld.module.css';
import { DownloadSection } from './DownloadSection.tsx';
import { NotesLink } from './NotesLink.tsx';
import { ReleaseNotes } from './ReleaseNotes.tsx';
import { UpdatePage } from './UpdatePage.tsx';

/**
 * Covers the app when the server refuses its version. Nothing can open over it, so the release notes open inside it.
 */
export default function AppTooOld() {
  const say = useText();
  const container = useContainer();
  const [hasNotes, setHasNotes] = useState(false);
  useEffect(() => {
    // Back closes the notes while they are open. The effect returns what `coverBackKey` gives as
    // its cleanup, so the key is released when the notes close or the view goes away.
    if (hasNotes) return container.read(navigationProvider).coverBackKey(() => setHasNotes(false));
  }, [container, hasNotes]);
  return (
    <>
      <div inert={hasNotes}>
        <UpdatePage title={say('oldApp')}>
          <NotesLink onTap={() => setHasNotes(true)} />
          <DownloadSection />
        </UpdatePage>
      </div>
      {hasNotes && (
        <div className={css.notes}>
          <ReleaseNotes onClose={() => setHasNotes(false)} />
        </div>
      )}
    </>
  );
}
