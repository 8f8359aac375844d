/*
 * Draws the banner that leads to the show's home, if the configuration allows it. The wrapper's
 * ref ties the banner to the preparation of that page, and a tap opens the page with the welcome
 * animation asked for.
 */
import { useContainer } from '../../container/react.ts';
import { usePreparedPage } from '../../navigation/navigation.ts';
import { openTarget, pageTarget } from '../../navigation/openTarget.ts';
import { useSwitch } from '../../services/config/config.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { PulseEffect } from '../../ui/motion/PulseEffect.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './TwistBanner.module.css';

/**
 * GameHome reads this flag from the route's extra and plays the intro for it. Other ways to the
 * same page that leave it out go straight to the three modes.
 */
const SHOW = pageTarget('gameHome', {}, { showWelcomeAnimation: true });

/** The way to the live show. */
export function TwistBanner() {
  const say = useText();
  const container = useContainer();
  const hasBanner = useSwitch('enable_twist_upcoming_banner');
  const hasShow = useSwitch('enable_twist');
  // Stands above the early return like the other hooks, since React needs the same hooks in every
  // render. While the banner is hidden, the ref has no element.
  const prepare = usePreparedPage('gameHome');
  // Both switches must be on: a banner without the show would lead nowhere, and the show can run
  // without its banner.
  if (!hasBanner || !hasShow) return null;
  // Put into the sentence as a picture; the label gives it words for screen readers.
  const name = (
    <Picture name="svgs/game/cover_side/twist.webp" label={say.plain('twist.title')} className={css.name} />
  );
  return (
    <div ref={prepare} className={css.place}>
      <TrackedTapArea hasText className={css.banner} onTap={() => openTarget(container, SHOW)}>
        <span className={classes(surface.board, css.board)} />
        <span className={classes(surface.cut, css.stage)}>
          <Picture name="places/stage.webp" className={css.ground} />
        </span>
        <Picture name="offers/games.webp" className={css.games} />
        <span className={css.words}>
          <span className={css.tags}>
            <Tag>{say('offers.beta')}</Tag>
            <PulseEffect>
              <Tag kind="amber">{say('offers.new')}</Tag>
            </PulseEffect>
          </span>
          <b className={classes(text.mega, text.inked, css.play)}>{say('offers.playTwist', name)}</b>
          <span className={classes(text.bold, text.inked)}>{say('offers.practiceFree')}</span>
        </span>
      </TrackedTapArea>
    </div>
  );
}
