/*
 * Opens a popup that celebrates the end of a pause and closes without the player's help. One
 * timeline moves the sign and its rings; when it finishes, it calls onOver, which closes the
 * layer. The layer cannot be dismissed, so the end of the timeline is the only way out that this
 * code provides.
 */
import { useEffect } from 'react';
import { useContainer } from '../../container/react.ts';
import type { Reader } from '../../container/ref.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { openLayer } from '../../ui/layers/openLayer.tsx';
import { ConfettiBurst } from '../../ui/motion/ConfettiBurst.tsx';
import { EASE_IN, type Timeline } from '../../ui/motion/timeline.ts';
import { useTimeline } from '../../ui/motion/useTimeline.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './showBackToLive.module.css';

/**
 * The whole life of the sign in milliseconds. It shrinks during the last 200, from 2800 to 3000.
 */
const LENGTH_MS = 3000;
const ARRIVE = [0.2, 1.4, 0.4, 1] as const;

/**
 * Gives the steps of one ring: it appears in 300 ms, fades to 0.3 over the next 600 and returns to
 * full in another 300. Each step starts where the former one ends, in time and in value, so
 * nothing jumps. ring(800) runs from 800 to 2000, well before the sign starts to leave at 2800.
 */
const ring = (start: number) => [
  { from: 0, to: 1, start, end: start + 300 },
  { from: 1, to: 0.3, start: start + 300, end: start + 900 },
  { from: 0.3, to: 1, start: start + 900, end: start + 1200 },
];

/** The sign appears, its mast sends out three rings, and it disappears. */
const timeline: Timeline = {
  scale: [
    { from: 0, to: 1, start: 0, end: 400, curve: ARRIVE },
    { from: 1, to: 0, start: LENGTH_MS - 200, end: LENGTH_MS, curve: EASE_IN },
  ],
  'antenna-1': ring(400),
  'antenna-2': ring(600),
  'antenna-3': ring(800),
};

/**
 * Draws the confetti and the sign, and reports through onOver that the timeline is done.
 */
function Sign({ onOver }: { onOver: () => void }) {
  const say = useText();
  const container = useContainer();
  const sign = useTimeline<HTMLDivElement>(timeline, { onFinished: onOver });
  // An effect tracks the popup when it is mounted, not each time it renders.
  useEffect(() => trackEvent(container, 'backToLiveFromMaintenancePopupShown'), [container]);
  return (
    <>
      <div className={css.confetti}>
        <ConfettiBurst />
      </div>
      <div ref={sign} className={css.sign}>
        <Picture name="people/cheer_bust.svg" className={css.guest} />
        <Picture name="no_internet/frame_top.svg" className={css.frame} />
        <div className={css.board}>
          <svg viewBox="0 0 150 120" className={css.mast} aria-hidden="true">
            <g className={css.rings}>
              <circle cx="75" cy="54" r="24" />
              <circle cx="75" cy="54" r="37" />
              <circle cx="75" cy="54" r="50" />
            </g>
            <path className={css.ink} d="M75 56L58 116M75 56L92 116M68 84L88 100M82 84L62 100" />
            <path className={css.steel} d="M75 56L58 116M75 56L92 116M68 84L88 100M82 84L62 100" />
            <circle className={css.lamp} cx="75" cy="54" r="12" />
          </svg>
          <p className={text.title}>{say('pause.back')}</p>
          <p className={classes(text.title, text.amber)}>
            {say('pause.again', <Tag kind="live">{say('pause.live')}</Tag>)}
          </p>
        </div>
        <Picture name="no_internet/frame_bottom.svg" className={css.frame} />
      </div>
    </>
  );
}

/** Tells the player that a pause is over, and closes by itself. */
export const showBackToLive = (ref: Reader): Promise<void> =>
  openLayer<void>(ref, {
    kind: 'popup',
    dismissible: false,
    label: ref.read(textsProvider)('pause.back'),
    className: css.place,
    // Sign knows nothing of the layer it is in; closing is handed to it here.
    content: (popup) => <Sign onOver={() => popup.close()} />,
  });
