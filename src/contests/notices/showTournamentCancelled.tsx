/*
 * Shows a popup with a picture of a closed stall and the reason why a tournament was cancelled.
 * The reason is taken from the contest once, when the popup opens, so a later change of the
 * contest does not reach the open popup. The close key and the wide button do the same, but are
 * tracked under different names.
 */
import type { Reader } from '../../container/ref.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import css from './showTournamentCancelled.module.css';

/**
 * Both pictures are drawn whatever the reason is. A picture that is added to the popup belongs in
 * this list too.
 */
export const firstPictures: readonly PictureName[] = ['custom/terrace.webp', 'custom/stall_cancelled.svg'];

/** Tells a host why their tournament does not take place. */
export const showTournamentCancelled = (ref: Reader, contest: Contest): Promise<void> =>
  showPopup<void>(ref, (popup) => (
    <TournamentCancelled reason={contest.cancellationReason} onClose={() => popup.close()} />
  ));

/**
 * An empty reason is replaced by the general sentence `custom.cancelledFor`, so the popup does not
 * show a blank line. A given reason comes as finished words and goes through `markWords`, not
 * through the table of texts.
 */
function TournamentCancelled({ reason, onClose }: { reason: string; onClose: () => void }) {
  const say = useText();
  return (
    <div className={css.off}>
      <div className={classes(surface.inset, css.street)}>
        <Picture name="custom/terrace.webp" className={css.place} />
        <Picture name="custom/stall_cancelled.svg" className={css.stall} />
      </div>
      <GlyphKey
        glyph="close"
        label={say.plain('kit.close')}
        button="closePopup"
        properties={{ type: 'custom_contest_cancelled_popup_close_button' }}
        onTap={onClose}
        className={css.close!}
      />
      <div className={css.words}>
        <h2 className={text.title}>
          <MarkupText text={['custom.cancelledTitle']} highlight={text.red} />
        </h2>
        <p>{reason ? markWords(reason) : say('custom.cancelledFor')}</p>
        <p className={text.soft}>{say('custom.createLater')}</p>
        <OutlinedButton width="wide" button="back" onTap={onClose}>
          {say('custom.okay')}
        </OutlinedButton>
      </div>
    </div>
  );
}
