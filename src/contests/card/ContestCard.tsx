/*
 * Puts one contest's card together: the picture of its map, the header and body over it, and a
 * strip of facts below. `contestView` steers all of it, choosing the body's component and whether
 * there is a strip, while `artOf` turns the same view into the kind of picture. The fee button
 * sits in the strip's row, so a view without a strip has no button either.
 */
import { memo } from 'react';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { equals } from '../../value/value.ts';
import type { Contest } from '../contest.ts';
import { cardFacts } from '../rules/cardFacts.ts';
import { type CardBody, contestView } from '../rules/contestView.ts';
import { mapArt, mapOf } from '../rules/maps.ts';
import { mayJoin } from '../rules/mayJoin.ts';
import { CardHeader } from './CardHeader.tsx';
import css from './ContestCard.module.css';
import { cardBodies } from './cardBodies.tsx';
import { EntryFeeButton } from './EntryFeeButton.tsx';
import { InfoStrip } from './InfoStrip.tsx';

interface ContestCardProps {
  readonly contest: Contest;
}

/** The whole picture behind a prize, half of it beside the player's own standing, or the whole in grey. */
export type CardArt = 'whole' | 'half' | 'drained';

/**
 * The grey picture wins over the player's own entry: a cancelled contest they joined is "drained",
 * not "half". An own contest whose body is "filled" still keeps the whole picture.
 */
function artOf(body: CardBody, isOwn: boolean): CardArt {
  if (body === 'cancelled' || body === 'paused') return 'drained';
  return isOwn && body !== 'filled' ? 'half' : 'whole';
}

/** One contest in whatever state it is. Lists and the contest's own page show the same card. */
export const ContestCard = memo(({ contest }: ContestCardProps) => {
  const view = contestView(contest);
  const art = artOf(view.body, Boolean(contest.entry));
  // The capital letter is needed: JSX would take a lower-case name for an HTML tag.
  const Body = cardBodies[view.body];
  // Both the layout of the strip and the button hang on this one value, so room is made exactly
  // when the button is drawn.
  const hasFee = view.body === 'joinable' && mayJoin(contest);
  return (
    <Board className={css.card}>
      <CardPlace contest={contest} art={art} isLast={!view.hasInfoStrip} />
      <div className={css.over}>
        <CardHeader contest={contest} art={art} />
        <Body contest={contest} facts={cardFacts(contest, 'list')} />
      </div>
      {view.hasInfoStrip && (
        <div className={classes(css.below, hasFee && css.withFee)}>
          <InfoStrip contest={contest} hasFee={hasFee} />
          {hasFee && <EntryFeeButton contest={contest} />}
        </div>
      )}
    </Board>
  );
}, equals);

interface CardPlaceProps {
  readonly contest: Contest;
  readonly art: CardArt;
  /**
   * No strip follows, so the picture takes the class that carries it to the foot of the board.
   */
  readonly isLast: boolean;
}

/** The picture of the map, as high as `--art`. */
export function CardPlace({ contest, art, isLast }: CardPlaceProps) {
  const { card, side } = mapArt(mapOf(contest));
  return (
    <div className={classes(surface.inset, css.shot, isLast && surface.toFoot)}>
      {art === 'half' ? (
        <>
          <Picture name={side} className={css.beside} />
          <i className={css.board} />
        </>
      ) : (
        <Picture name={card} className={classes(css.whole, art === 'drained' && css.drained)} />
      )}
    </div>
  );
}
