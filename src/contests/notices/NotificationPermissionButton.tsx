import { useContainer, useProvider } from '../../container/react.ts';
import { notificationPermissionStatusProvider } from '../../services/phone/notificationPermission.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { useText } from '../../ui/text/useText.tsx';

/** The way to being told when a contest begins, as long as the phone does not let the app. */
export function NotificationPermissionButton() {
  const say = useText();
  const container = useContainer();
  const permission = useProvider(notificationPermissionStatusProvider, ({ data }) => data);
  if (!permission || permission === 'granted') return null;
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
