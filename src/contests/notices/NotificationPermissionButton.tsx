/*
 * Shows a bell that opens the request for notifications, as long as the permission is known and
 * not granted.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { notificationPermissionStatusProvider } from '../../services/phone/notificationPermission.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { useText } from '../../ui/text/useText.tsx';

/** Asks for the permission to notify the player when their contest begins. Hidden once it is granted. */
export function NotificationPermissionButton() {
  const say = useText();
  const container = useContainer();
  const permission = useProvider(notificationPermissionStatusProvider, ({ data }) => data);
  // Without an answer from the phone the bell stays hidden too, so it does not flash up for a
  // player who has already agreed.
  if (!permission || permission === 'granted') return null;
  // Imported on tap, so the code for the request is not loaded along with the button.
  const open = async () =>
    (await import('../../notifications/showEnableNotifications.tsx')).showEnableNotifications(container);
  return (
    <GlyphKey
      glyph="bell"
      kind="act"
      label={say.plain('contest.reminder.notify')}
      button="notificationBottomSheetTapped"
      onTap={open}
    />
  );
}
