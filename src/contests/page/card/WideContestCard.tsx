/*
 * Draws a contest as a wide card: a picture with two halves of content over it and, for some
 * states, a strip of facts below. The contest's view decides nearly everything here, as it names
 * both the body and the strip. The body's name picks a component from a table, which gets its
 * facts prepared for the wide layout. The same name also chooses the background picture and how it
 * is cropped.
 */
import { Board } from '../../../ui/boards/Board.tsx';
import surface from '../../../ui/boards/surfaces.module.css';
import { classes } from '../../../ui/classes.ts';
import { Picture, type PictureName } from '../../../ui/pictures/Picture.tsx';
import { useText } from '../../../ui/text/useText.tsx';
import type { Contest } from '../../contest.ts';
import type { ContestSlotTypeEnum } from '../../contestSlots.ts';
import { cardFacts } from '../../rules/cardFacts.ts';
import { contestView } from '../../rules/contestView.ts';
import { mapArt, mapOf } from '../../rules/maps.ts';
import { hasWon } from '../../rules/prizes.ts';
import css from './WideContestCard.module.css';
import { WideInfoStrip } from './WideInfoStrip.tsx';
import { wideBodies } from './wideBodies.tsx';

interface CardProps {
  readonly contest: Contest;
  /**
   * Passed to whichever body is drawn, though among them just the joinable one reads it, for its
   * fee button.
   */
  readonly slot?: ContestSlotTypeEnum | undefined;
}

/** The contest on its page held across: how the player stands at the left, what happens next at the right. */
export function WideContestCard({ contest, slot }: CardProps) {
  const say = useText();
  const { body, wideStrip } = contestView(contest);
  // The capital letter is needed: JSX takes a lower-case name for an HTML tag rather than a
  // component.
  const Body = wideBodies[body];
  // A contest open for joining shows its picture across the full card. Other states confine the
  // picture to a half and draw a side panel.
  const isWhole = body === 'joinable';
  return (
    <Board aria-label={say.plain('contest.tournament')}>
      <div className={classes(surface.inset, css.shot, !wideStrip && surface.toFoot)}>
        <Picture
          name={pictureOf(contest)}
          className={classes(css.place, !isWhole && css.half, body === 'cancelled' && css.drained)}
        />
        {!isWhole && <i className={css.side} />}
        <div className={css.halves}>
          <Body contest={contest} facts={cardFacts(contest, 'wide')} slot={slot} />
        </div>
      </div>
      {wideStrip && <WideInfoStrip contest={contest} />}
    </Board>
  );
}

/**
 * The result picture depends on the body and not on the contest's state alone, so a disqualified
 * player is settled before anybody asks who has won. Bodies other than these two show the map.
 */
function pictureOf(contest: Contest): PictureName {
  const { body } = contestView(contest);
  if (body === 'disqualified') return 'contest/maps/bg-dqed.webp';
  if (body !== 'done') return mapArt(mapOf(contest)).card;
  return hasWon(contest) ? 'contest/maps/bg-winner.webp' : 'contest/maps/bg-nonwinner.webp';
}
