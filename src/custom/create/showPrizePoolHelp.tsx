/*
 * Opens a popup that explains the controls of the prize list. Each line pairs the look of a key
 * with a sentence about it: editing and removing are shown by their glyphs, adding a rank or a
 * range by the words on the key. It reads and changes no draft, so it can be opened at any time
 * without effect on the prizes.
 */
import type { ReactNode } from 'react';
import type { Reader } from '../../container/ref.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './showPrizePoolHelp.module.css';

/** Explains how to change the prizes. */
export function showPrizePoolHelp(ref: Reader): void {
  // What showPopup returns is dropped, so callers cannot wait for the popup to close.
  showPopup(ref, (popup) => <PrizePoolHelp onClose={popup.close} />);
}

/**
 * The keys in the list are plain spans without a handler; the close key in the header is the only
 * control. The key for removing is red.
 */
function PrizePoolHelp({ onClose }: { onClose: () => void }) {
  const say = useText();
  return (
    <div className={css.help}>
      <header>
        <h2 className={text.title}>{say('custom.prizes')}</h2>
        <GlyphKey
          glyph="close"
          label={say.plain('kit.close')}
          button="closePopup"
          properties={{ type: 'custom_prizepool_info_popup' }}
          onTap={onClose}
        />
      </header>
      <p className={text.bold}>{say('custom.help')}</p>
      <ul>
        <Line sign={<Glyph name="edit" />}>{say('custom.helpEdit')}</Line>
        <Line sign={<Glyph name="trash" />} isRed>
          {say('custom.helpRemove')}
        </Line>
        <Line sign={say('custom.addRank')}>{say('custom.helpRank')}</Line>
        <Line sign={say('custom.addRange')}>{say('custom.helpRange')}</Line>
      </ul>
    </div>
  );
}

/** Shows a key and explains it. Here it does nothing. */
const Line = ({ sign, isRed, children }: { sign: ReactNode; isRed?: boolean; children: ReactNode }) => (
  <li>
    <span className={css.sign}>
      <span className={classes(surface.key, isRed ? surface.red : surface.plain, css.key)}>
        <span className={surface.face}>{sign}</span>
      </span>
    </span>
    <span>{children}</span>
  </li>
);
