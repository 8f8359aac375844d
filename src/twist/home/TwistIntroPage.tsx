/*
 * Plays the intro over the stage and calls onEnd when the timeline finishes or the player taps. A
 * stored note decides between the long and the short form.
 */
import { useEffect, useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { useBackKey } from '../../navigation/navigation.ts';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import { noteDone, wasDone } from '../../services/storage/once.ts';
import { classes } from '../../ui/classes.ts';
import { useTimeline } from '../../ui/motion/useTimeline.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { DAY_MS } from '../../value/moment.ts';
import { StagePlace } from '../stage/StagePlace.tsx';
import { fullIntro, shortIntro } from './introTimeline.ts';
import css from './TwistIntroPage.module.css';

/**
 * The stored note is found by this name; with another one, everybody would see the long intro
 * again.
 */
const KEY = 'twist_intro_animation';

/** The show's name comes onto the stage, at length once a day. A tap ends it. */
export function TwistIntroPage({ onEnd }: { readonly onEnd: () => void }) {
  const say = useText();
  const container = useContainer();
  // Asked once, in the first render. The effect below writes the note, so asking again later would
  // switch to the short timeline in the middle of the long one.
  const [isFull] = useState(() => !wasDone(container, KEY, DAY_MS));
  // A short run writes nothing, so it does not put off the next long one. With reduced motion the
  // note is still written, although the short timeline plays.
  useEffect(() => {
    if (isFull) noteDone(container, KEY);
  }, [container, isFull]);
  // Takes the back key and does nothing with it while the intro is on.
  useBackKey(() => {});
  // The long timeline has its last track end at 2500 ms, the short one at 700 ms.
  const stage = useTimeline<HTMLDivElement>(isFull && !prefersReducedMotion() ? fullIntro : shortIntro, {
    onFinished: onEnd,
  });
  return (
    <main className={css.page}>
      <StagePlace />
      <div ref={stage} className={css.stage}>
        <Picture name="twist_tournaments/line_left.webp" className={classes(css.line, css.left)} />
        <Picture name="twist_tournaments/line_right.webp" className={classes(css.line, css.right)} />
        <Picture name="twist_tournaments/line_bottom.webp" className={classes(css.line, css.bottom)} />
        <Picture
          name="svgs/game/cover_side/twist.webp"
          label={say.plain('twist.title')}
          className={css.name}
        />
        <span className={css.thing}>
          <Picture name="twist_tournaments/kite.svg" width={106} className={css.kite} />
          <Picture name="twist_tournaments/ball.svg" width={106} className={css.ball} />
        </span>
      </div>
      <button type="button" className={css.end} aria-label={say.plain('kit.close')} onClick={onEnd} />
    </main>
  );
}
