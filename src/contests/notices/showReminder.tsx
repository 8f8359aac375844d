/*
 * Shows a bottom sheet that offers a notification for the contest's begin. The sheet's `close`
 * goes down as `onClose`, and from there both to the close key and to the hook that asks the
 * phone. The sheet itself knows nothing of the contest.
 */
import type { Reader } from '../../container/ref.ts';
import { useNotificationQuestion } from '../../services/phone/notificationPermission.ts';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './showReminder.module.css';

/**
 * The bell is drawn inside the button and the other picture by the sheet's frame. Both names must
 * stay the same as those used below.
 */
export const firstPictures: readonly PictureName[] = ['contest/reminder.svg', 'things/bell.svg'];

/** Offers to notify the player when their contest begins, and asks the phone for the permission. */
export const showReminder = (ref: Reader): Promise<void> =>
  showAppBottomSheet(ref, (sheet) => <Reminder onClose={() => sheet.close()} />, {
    closeButton: false,
    figure: <Picture name="contest/reminder.svg" className={css.figure} />,
  });

/**
 * Draws its own close key, since the sheet is opened with `closeButton: false`. That way the tap
 * carries its own tracking properties.
 */
function Reminder({ onClose }: { onClose: () => void }) {
  const say = useText();
  // The button is busy for as long as `isAsking` holds, and the hook gets `onClose` so that it can
  // end the sheet itself.
  const { isAsking, ask } = useNotificationQuestion(onClose);
  return (
    <section className={css.sheet}>
      <h2 className={classes(text.title, css.title)}>{say('contest.reminder.title')}</h2>
      <i className={css.line} />
      <p>{say('contest.reminder.text')}</p>
      <OutlinedButton width="wide" button="reminderNotifyMeTapped" busy={isAsking} onTap={ask}>
        <Picture name="things/bell.svg" className={css.bell} />
        {say('contest.reminder.notify')}
      </OutlinedButton>
      <GlyphKey
        glyph="close"
        label={say.plain('kit.close')}
        button="closePopup"
        properties={{ type: 'wait_time_bottom_sheet_close_button' }}
        className={css.close ?? ''}
        onTap={onClose}
      />
    </section>
  );
}
