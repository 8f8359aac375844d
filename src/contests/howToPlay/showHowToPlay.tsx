/*
 * Opens a popup with the mode and the map of a contest, and a key that leads on to its films. Its
 * width is chosen from the shape of the stage at the moment of opening. The popup itself holds no
 * state: everything in it is derived from the contest, and the close key calls back to the
 * function that opened it.
 */
import type { Container } from '../../container/container.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { GlyphKey } from '../../ui/controls/GlyphKey.tsx';
import { showPopup } from '../../ui/layers/popups.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { stageElement } from '../../ui/stageElement.ts';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { mapArt, mapName, mapOf, modeName } from '../rules/maps.ts';
import { PlayFilmsKey } from './PlayFilmsKey.tsx';
import css from './showHowToPlay.module.css';

/** What counts in a contest, and the way to its films. */
export const showHowToPlay = (container: Container, contest: Contest): Promise<void> =>
  showPopup(container, (popup) => <HowToPlay contest={contest} onClose={() => popup.close()} />, {
    width: isAcross() ? 840 : 380,
    ratio: 1,
  });

/**
 * Measured once for each opening, so turning the device leaves the width of an open popup alone. A
 * stage of 800 by 400 gives 840, one of 400 by 800 gives 380, and a square one counts as upright.
 */
const isAcross = () => {
  const { offsetWidth, offsetHeight } = stageElement();
  return offsetWidth > offsetHeight;
};

/**
 * The mode is taken from the first map, and a contest without maps is shown as classic-ranked. A
 * practice contest changes only the sentence around it.
 */
function HowToPlay({ contest, onClose }: { contest: Contest; onClose: () => void }) {
  const say = useText();
  // The picture and the name in the header both come from this one map, so they cannot disagree.
  const map = mapOf(contest);
  return (
    <section className={css.popup}>
      <header className={classes(surface.inset, css.band)}>
        <Picture name={mapArt(map).page} />
        <h2 className={classes(text.mega, text.inked)}>{say('contest.gameMode')}</h2>
        <p className={classes(text.inked, css.upright)}>
          <MarkupText
            text={[
              contest.isPractice ? 'contest.practiseMode' : 'contest.playMode',
              modeName(contest.maps[0]?.mode ?? 'classic-ranked'),
            ]}
            highlights={[text.amber, text.green, text.green]}
          />
        </p>
        <p className={classes(text.inked, css.across)}>
          <MarkupText text={['contest.playMap', mapName(map)]} highlight={text.amber} />
        </p>
      </header>
      <PlayFilmsKey contest={contest} type="supported_game_mode" className={css.play ?? ''} />
      <p className={classes(text.head, css.named)}>{say('howtoPlay')}</p>
      <Picture name="contest/how_to_play.svg" className={css.player} />
      <Picture name="people/phone.svg" className={css.before} />
      <Picture name="people/hold.svg" className={css.after} />
      <GlyphKey
        glyph="close"
        label={say.plain('kit.close')}
        button="closePopup"
        properties={{ type: 'how_to_play' }}
        className={css.close ?? ''}
        onTap={onClose}
      />
    </section>
  );
}
