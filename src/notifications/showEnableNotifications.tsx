/*
 * Opens a bottom sheet that gives two reasons for notifications and a button to go on to the
 * permission question. The sheet's own close function travels as `onClose` through
 * EnableNotifications into useNotificationQuestion, which hands back the state and the action for
 * the button.
 */
import type { Reader } from '../container/ref.ts';
import { useNotificationQuestion } from '../services/phone/notificationPermission.ts';
import { classes } from '../ui/classes.ts';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { showAppBottomSheet } from '../ui/layers/sheets.tsx';
import { Picture } from '../ui/pictures/Picture.tsx';
import text from '../ui/text/text.module.css';
import { useText } from '../ui/text/useText.tsx';
import css from './showEnableNotifications.module.css';

/** Explains notifications before the phone asks for the permission. */
export const showEnableNotifications = (ref: Reader): Promise<void> =>
  showAppBottomSheet(ref, (sheet) => <EnableNotifications onClose={() => sheet.close()} />, {
    closeButton: false,
    figure: <Picture name="people/peek_glad.svg" className={css.figure} />,
  });

function EnableNotifications({ onClose }: { onClose: () => void }) {
  const say = useText();
  // This component never calls `onClose` itself; closing is left to the hook. The sheet has no
  // close button either, so the hook must keep getting a function that really closes it.
  const { isAsking, ask } = useNotificationQuestion(onClose);
  return (
    <section className={css.sheet}>
      <h2 className={classes(text.title, css.title)}>{say('notifications.enableTitle')}</h2>
      <p className={css.reason}>
        <Picture name="contest/live_notifications.svg" />
        <span>{say('notifications.goLive')}</span>
      </p>
      <p className={css.reason}>
        <Picture name="contest/realtime_notifications.svg" />
        <span>{say('notifications.realTime')}</span>
      </p>
      <OutlinedButton width="wide" busy={isAsking} onTap={ask}>
        {say('notifications.enable')}
      </OutlinedButton>
    </section>
  );
}
