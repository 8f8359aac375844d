/*
 * Draws the line that leads to the release notes. The caller decides how they open: inside its own
 * view or as a new page.
 */
import { TrackedTapArea } from '../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../ui/pictures/Glyph.tsx';
import { useText } from '../ui/text/useText.tsx';
import css from './NotesLink.module.css';

export function NotesLink({ onTap }: { onTap: () => void }) {
  const say = useText();
  return (
    <TrackedTapArea hasText button="releaseNotesTapped" className={css.link} onTap={onTap}>
      {say('updates.notes')}
      <Glyph name="forward" />
    </TrackedTapArea>
  );
}
