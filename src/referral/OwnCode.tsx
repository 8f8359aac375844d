/*
 * Hands the code from its provider to CopyBubble twice, as the text to be copied and as the
 * content that is seen. The hint shown after copying and the spoken label come from the app's
 * texts.
 */
import { useProvider } from '../container/react.ts';
import surface from '../ui/boards/surfaces.module.css';
import { classes } from '../ui/classes.ts';
import { CopyBubble } from '../ui/hints/CopyBubble.tsx';
import { Glyph } from '../ui/pictures/Glyph.tsx';
import { useText } from '../ui/text/useText.tsx';
import { referralCodeProvider } from './data/referralCode.ts';
import css from './OwnCode.module.css';

/** The player's code. A tap copies it. */
export function OwnCode() {
  const say = useText();
  // Read from the provider here, so the component needs no props and can stand wherever the
  // container is at hand.
  const code = useProvider(referralCodeProvider);
  return (
    <div className={classes(surface.well, css.field)}>
      <CopyBubble
        text={code}
        message={say.plain('referralScreen.codeCopied')}
        label={say.plain('referralScreen.copyCode', code)}
        event="referralCodeCopied"
        className={css.code!}
      >
        {code}
        <Glyph name="copy" className={css.copy!} />
      </CopyBubble>
    </div>
  );
}
