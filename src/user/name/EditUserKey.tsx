/*
 * Draws an edit key that opens the popup for changing the player's name. The label is plain text
 * for the key, and the container is handed on so that the popup works with the same state.
 */
import { useContainer } from '../../container/react.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { showEditUserPopup } from './showEditUserPopup.tsx';

/** Beside the player's name. */
export function EditUserKey({ className }: { className?: string }) {
  const say = useText();
  const container = useContainer();
  return (
    <GlyphKey
      glyph="edit"
      label={say.plain('editUserScreen.edit')}
      event="userCardEditTapped"
      className={className}
      onTap={() => showEditUserPopup(container)}
    />
  );
}
