import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import css from './tool.module.css';

interface EntryProps {
  readonly title: string;
  readonly onTap: () => void;
}

/** A row that opens a tool. */
export const DeveloperTestPageEntry = ({ title, onTap }: EntryProps) => (
  <TrackedTapArea hasText className={css.entry} onTap={onTap}>
    {title}
    <Glyph name="forward" className={css.forward} />
  </TrackedTapArea>
);
