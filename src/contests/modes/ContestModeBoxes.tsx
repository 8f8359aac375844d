/*
 * Draws a row of boxes, one for each contest mode style, that lead to the page of that mode. A tap
 * pushes the 'contestMode' page with the style as its type. The sign and the title carry flight
 * names made from the style, by which they can be told apart from those of the other boxes.
 */
import { useRef } from 'react';
import { useNavigation, usePreparedPage } from '../../navigation/navigation.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { flightFrom } from '../../ui/motion/useFlight.ts';
import { useText } from '../../ui/text/useText.tsx';
import { useWholeWords } from '../../ui/text/useWholeWords.ts';
import css from './ContestModeBoxes.module.css';
import { type ContestModeStyle, contestModeStyles, contestModes } from './contestModes.ts';
import { ModeSign } from './ModeSign.tsx';

/** The ways to contests of one kind. */
export function ContestModeBoxes() {
  const say = useText();
  // Hangs on the surrounding nav, so one preparation serves all the boxes, which lead to the same
  // page.
  const prepare = usePreparedPage('contestMode');
  return (
    <nav ref={prepare} aria-label={say.plain('contest.kinds')} className={css.boxes}>
      {contestModeStyles.map((style) => (
        <ContestModeBox key={style} style={style} />
      ))}
    </nav>
  );
}

function ContestModeBox({ style }: { style: ContestModeStyle }) {
  const say = useText();
  const navigation = useNavigation();
  // Gives `useWholeWords` the title's own element, not the whole box with its sign.
  const title = useRef<HTMLSpanElement>(null);
  useWholeWords(title);
  // The style must stay part of both flight names: without it, two boxes would claim the same
  // name.
  return (
    <TrackedTapArea
      hasText
      className={classes(surface.board, surface.lift, css.box)}
      onTap={() => navigation.push('contestMode', { type: style })}
    >
      <ModeSign style={style} className={css.sign} {...flightFrom(`${style} sign`)} />
      <span ref={title} className={css.title} {...flightFrom(`${style} title`)}>
        {say(contestModes[style].title)}
      </span>
    </TrackedTapArea>
  );
}
