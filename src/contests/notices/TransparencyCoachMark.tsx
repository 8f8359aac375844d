/*
 * Lays a frame and a tappable hint over a contest that is in review. It keeps no state of its own:
 * two providers and the state of the contest decide whether it is drawn, and a tap only records
 * that the hint was seen.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import type { Contest } from '../contest.ts';
import css from './TransparencyCoachMark.module.css';
import { isIntroShownProvider, markTransparencyIntroSeen } from './transparencyIntro.ts';

/** Frames the first row of players and points at it, while the contest is checked. */
export function TransparencyCoachMark({ contest }: { contest: Contest }) {
  const say = useText();
  const container = useContainer();
  const isShown = useProvider(isIntroShownProvider({ id: contest.id }));
  // This flag is not tied to a contest, unlike `isShown`. Once it is set, the hint is gone from
  // every contest.
  const isSeen = useProvider(ftueStateNotifierProvider, (flags) => flags.hasSeenTransparencyIntro);
  // Any one of the three is enough to hide it, so the hint also goes when the review ends without
  // a tap.
  if (!isShown || isSeen || contest.state !== 'review') return null;
  return (
    <>
      <i className={css.frame} />
      <TrackedTapArea hasText className={css.mark} onTap={() => markTransparencyIntroSeen(container)}>
        <Picture name="images/finger.png" tint="var(--lavender)" className={css.finger} />
        <span className={classes(surface.cut, css.bubble)}>{say('contest.tapForMore')}</span>
      </TrackedTapArea>
    </>
  );
}
