/*
 * Draws a square button that shows only a glyph, so the required label serves as its accessible
 * name. The tap options pass through `useTap`, whose result is spread last and therefore wins over
 * the attributes written before it.
 */
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import { Glyph, type GlyphName } from '../pictures/Glyph.tsx';
import { type TapOptions, useTap } from './useTap.ts';

interface GlyphKeyProps extends TapOptions {
  readonly glyph: GlyphName;
  readonly label: string;
  /**
   * "act" adds no class of its own: the key then keeps the bare `surface.key` look.
   */
  readonly kind?: 'plain' | 'red' | 'act';
  readonly className?: string;
}

/** A small square key that shows a sign. */
export function GlyphKey({ glyph, label, kind = 'plain', className, ...options }: GlyphKeyProps) {
  const tap = useTap(options);
  return (
    <button
      type="button"
      className={classes(surface.key, surface.square, kind !== 'act' && surface[kind], className)}
      aria-label={label}
      disabled={!options.onTap && !options.onPress}
      {...tap}
    >
      <span className={surface.face}>
        <Glyph name={glyph} />
      </span>
    </button>
  );
}
