/*
 * Shows an edit key that opens the popup for editing the user.
 */
import { useContainer } from '../container/react.ts';
import { GlyphKey } from '../ui/controls/GlyphKey.tsx';
import { showEditUserPopup } from './showEditUserPopup.tsx';

/** Beside the player's name. */
export function EditUserKey({ className }: { className?: string }) {
  // Taken while rendering, because a hook cannot be called in the tap handler.
  const container = useContainer();
  return (
    <GlyphKey
      glyph="edit"
      label="Edit"
      event="userCardEditTapped"
      className={className}
      onTap={() => showEditUserPopup(container)}
    />
  );
}
