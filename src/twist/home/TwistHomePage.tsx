/*
 * Draws the home of the show: one card for each mode, a row of facts and the help key. What a card
 * shows and where it leads comes from showModes, so the page itself knows no mode but practice,
 * which gets no attention dot. While it is open, the page plays the stage music and prepares the
 * pages that may come next.
 */
import { type CSSProperties, useEffect } from 'react';
import { useNavigation, usePageAhead } from '../../navigation/navigation.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { flightFrom } from '../../ui/motion/useFlight.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { HelpKey } from '../help/HelpKey.tsx';
import { StagePage } from '../stage/StagePage.tsx';
import { type ShowMode, showModeNames, showModes } from '../stage/showModes.ts';
import { useStageMusic } from '../stage/useStageMusic.ts';
import { TournamentAttentionDot } from './TournamentAttentionDot.tsx';
import { TwistFactsRow } from './TwistFactsRow.tsx';
import css from './TwistHomePage.module.css';

/** The live show's own home: three ways in. */
export function TwistHomePage() {
  const say = useText();
  const navigation = useNavigation();
  useStageMusic();
  // In an effect, so that the page is drawn before this work begins; it does not run again unless
  // the navigation object changes.
  useEffect(() => {
    navigation.prepare('tournamentPage');
  }, [navigation]);
  // A ref for the row of cards, through which the page with the quick tournaments is made ready
  // ahead of a tap.
  const modes = usePageAhead<HTMLElement>('quickTwistTournaments');
  const logo = (
    <Picture name="svgs/game/cover_side/twist.webp" label={say.plain('twist.title')} className={css.logo} />
  );
  return (
    <StagePage
      title={<span className={css.welcome}>{say('twist.welcome', logo)}</span>}
      end={<HelpKey topic="modes" />}
      className={css.page}
    >
      <nav ref={modes} className={css.modes}>
        {showModeNames.map((mode) => (
          <TournamentModeCard key={mode} mode={mode} />
        ))}
      </nav>
      <TwistFactsRow />
    </StagePage>
  );
}

/**
 * The name carries the flight mark `${mode} show`. The tab of the same mode in TournamentTypePage
 * uses the same string, for example 'quick show', and the two must stay alike for the name to fly
 * from card to tab.
 */
function TournamentModeCard({ mode }: { readonly mode: ShowMode }) {
  const say = useText();
  const navigation = useNavigation();
  const { page, name, color, wall, picture, words, sign } = showModes[mode];
  // The order matters: the first colour becomes --wall, the second --light, the third --floor. The
  // cast below is needed because React's style type knows no custom properties.
  const [low, light, floor] = wall;
  return (
    <TrackedTapArea
      hasText
      button="exploreTwist"
      properties={{ type: mode, from: 'twist_home_page' }}
      className={classes(surface.board, css.mode)}
      style={{ '--wall': low, '--light': light, '--floor': floor, '--mode': color } as CSSProperties}
      onTap={() => navigation.go(page)}
    >
      <span className={classes(surface.inset, css.wall)} />
      <Picture name={picture} className={css.front} />
      <span className={classes(text.mega, text.inked, css.name)} {...flightFrom(`${mode} show`)}>
        {say(name)}
      </span>
      <span className={css.words}>
        <span>{say(words[0])}</span>
        <span className={css.signed}>
          <Picture name={sign} width={20} />
          {say(words[1])}
          <Picture name={sign} width={20} />
        </span>
        <Picture name="svgs/game/cover_side/twist.webp" className={css.small} />
      </span>
      {mode !== 'practice' && <TournamentAttentionDot type={mode} />}
    </TrackedTapArea>
  );
}
