/*
 * Draws a tappable cross that shows no text, so its name comes from the translations. The caller's
 * tap options go on to the tap area, while its class is joined to the button's own instead of
 * replacing it.
 */
import { classes } from '../classes.ts';
import { Glyph } from '../pictures/Glyph.tsx';
import { useText } from '../text/useText.tsx';
import css from './CloseButton.module.css';
import { TrackedTapArea } from './TrackedTapArea.tsx';
import type { TapOptions } from './useTap.ts';

/** The cross in the corner of popups and sheets. */
export function CloseButton({
  className,
  ...options
}: TapOptions & { readonly className?: string | undefined }) {
  const say = useText();
  return (
    <TrackedTapArea label={say.plain('kit.close')} {...options} className={classes(css.close, className)}>
      <Glyph name="close" />
    </TrackedTapArea>
  );
}
