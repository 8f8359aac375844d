/*
 * Lays a panel with a given widget over the page, as the extra of its route describes it. The
 * route's `alignment` and sizes become the place of the panel, and its colours and border become
 * the decoration inside. The panel closes by popping the navigation, on a tap beside it or once
 * the `until` signal has aborted.
 */
import type { CSSProperties } from 'react';
import { useNavigation, useRoute, useWhileOnTop } from '../navigation/navigation.ts';
import surface from '../ui/boards/surfaces.module.css';
import { classes } from '../ui/classes.ts';
import { useTap } from '../ui/controls/useTap.ts';
import { useCloseOnAbort } from '../ui/layers/useCloseOnAbort.ts';
import { useText } from '../ui/text/useText.tsx';
import css from './SideReveal.module.css';
import { useStageMusic } from './stage/useStageMusic.ts';

/**
 * Turns an alignment from -1 to 1 into a percentage: -1 gives 0, 0 gives 50 and 0.8 gives 90.
 */
const percent = (place: number) => (place + 1) * 50;

/** A panel over the page below, which stays in sight. A tap beside it closes it. */
export default function SideReveal() {
  const say = useText();
  const navigation = useNavigation();
  const { widget, showDecoration = true, clip, until, ...look } = useRoute('sideReveal').extra;
  const { alignment = [0.8, 0], width = 325, aspectRatio = 851 / 850, borderRadius = 0 } = look;
  const [x, y] = alignment.map(percent);
  const tap = useTap({ button: 'closePopup', onTap: () => navigation.pop() });

  useStageMusic();
  useCloseOnAbort(until, () => navigation.pop());
  // Another page may have lain over it then.
  useWhileOnTop(() => {
    // An `until` that aborted while the panel was covered closes it here, once it is on top again.
    if (until?.aborted) navigation.pop();
    return undefined;
  });

  // The panel is moved back by the same share of its own size. At 100% its right edge meets the
  // right edge of the page, and at 50% it is centred; without the shift it would stick out.
  const place: CSSProperties = {
    left: `${x}%`,
    top: `${y}%`,
    transform: `translate(-${x}%, -${y}%)`,
    width: `calc(${width} * var(--px))`,
    aspectRatio,
  };
  const decoration: CSSProperties = showDecoration
    ? {
        background: look.gradient ?? look.backgroundColor,
        border: look.borderColor && `var(--px) solid ${look.borderColor}`,
        borderRadius: `calc(${borderRadius} * var(--px))`,
      }
    : {};
  return (
    <div className={css.page}>
      <button type="button" className={css.beside} aria-label={say.plain('kit.close')} {...tap} />
      <section className={css.panel} style={place}>
        <div className={classes(css.content, showDecoration && surface.board)}>
          <div className={classes(css.content, clip && css.clipped)} style={decoration}>
            {widget}
          </div>
        </div>
      </section>
    </div>
  );
}
