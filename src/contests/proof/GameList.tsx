/*
 * Lists a player's games under the total of their points and lets one be chosen. The choice is not
 * kept here: a tap hands the game's id up through `onChoose`, and it comes back as `chosenId` to
 * mark the tile. The only state is whether the list has moved, which takes away the chip that
 * counts the games further down.
 */
import { useRef, useState } from 'react';
import { prefersReducedMotion } from '../../services/phone/prefersReducedMotion.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './GameList.module.css';
import type { PlacementBadge } from './placementBadge.ts';
import type { Proof, ProofGame } from './proofOf.ts';

interface GameListProps {
  readonly proof: Proof;
  readonly chosenId: string | undefined;
  readonly onChoose: (gameId: string) => void;
}

/** The games that make up the points, newest first. */
export function GameList({ proof, chosenId, onChoose }: GameListProps) {
  const say = useText();
  const list = useRef<HTMLOListElement>(null);
  // Turns true once and never back while the list is mounted, so the chip does not return when the
  // player scrolls up again.
  const [hasMoved, setHasMoved] = useState(false);
  const { games, total, deducted } = proof;
  const goToEnd = () => {
    // The chip that calls this is drawn together with the list, so the ref is set by the time of a
    // tap.
    const { scrollHeight } = list.current!;
    // The browser stops at the greatest possible offset, so the full height is enough to reach the
    // end.
    list.current!.scrollTo({ top: scrollHeight, behavior: prefersReducedMotion() ? 'instant' : 'smooth' });
    // A list whose games all fit on the screen cannot scroll and fires no scroll event; without
    // this line the chip would then stay after a tap.
    setHasMoved(true);
  };
  // With 7 games the chip counts 7 - 4 = 3 more; with 4 or fewer it is not drawn.
  return (
    <section className={css.games} aria-label={say.plain('contest.proof.games')}>
      <p className={css.total}>
        <span className={classes(text.small, text.soft)}>{say('contest.proof.total')}</span>
        <b>{total}</b>
        <span className={text.small}>{say('contest.pts')}</span>
        {deducted > 0 && <span className={classes(text.small, text.red)}>(-{deducted})</span>}
      </p>
      <ol ref={list} className={css.list} onScroll={() => setHasMoved(true)}>
        {games.map((game) => (
          <li key={game.id}>
            <GameSessionTile game={game} isChosen={game.id === chosenId} onChoose={() => onChoose(game.id)} />
          </li>
        ))}
      </ol>
      {games.length > FIRST_GAMES && !hasMoved && (
        <MoreGamesChip count={games.length - FIRST_GAMES} onTap={goToEnd} />
      )}
    </section>
  );
}

/** So many are seen without scrolling. */
const FIRST_GAMES = 4;

/**
 * The winner's badge is missing because `Badge` handles it before it looks here. Any other badge
 * needs an entry, or its label has no number.
 */
const BADGE_NAMES = { top_3: 3, top_5: 5, top_10: 10 } as const;

function Badge({ badge }: { badge: PlacementBadge }) {
  const say = useText();
  const label =
    badge === 'chicken_dinner'
      ? say.plain('contest.proof.firstPlace')
      : say.plain('contest.top', BADGE_NAMES[badge]);
  // The badge's value is part of the file name: 'top_3' draws contest/top_3.svg. Renaming a badge
  // means renaming its picture.
  return <Picture name={`contest/${badge}.svg`} label={label} className={css.badge} />;
}

interface GameSessionTileProps {
  readonly game: ProofGame;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

function GameSessionTile({ game, isChosen, onChoose }: GameSessionTileProps) {
  const say = useText();
  const { number, badge, state, kills, points } = game;
  // Only a valid game shows kills and points. A disqualified one is named as such, and every
  // remaining state reads as cancelled.
  const isValid = state === 'valid';
  return (
    <TrackedTapArea
      hasText
      isPressed={isChosen}
      className={classes(surface.board, css.game, isChosen && css.chosen, !isValid && css.bad)}
      onTap={onChoose}
    >
      <span className={css.number}>
        {say('contest.proof.game', number)}
        {badge && <Badge badge={badge} />}
      </span>
      <span className={css.result}>
        {isValid ? (
          <>
            <span>
              <Picture name="images/kill_icon.webp" label={say.plain('contest.kills')} className={css.kill} />
              {kills}
            </span>
            <span>
              {points}
              <small>{say('contest.pts')}</small>
            </span>
          </>
        ) : (
          say(state === 'disqualified' ? 'contest.disqualified' : 'contest.banner.cancelled')
        )}
      </span>
    </TrackedTapArea>
  );
}

/**
 * The count is of all games after the first ones and does not follow the scroll position; the
 * parent drops the chip at the first movement.
 */
function MoreGamesChip({ count, onTap }: { count: number; onTap: () => void }) {
  const say = useText();
  return (
    <div className={css.more}>
      <TrackedTapArea hasText className={classes(surface.cut, css.chip)} onTap={onTap}>
        {say('contest.proof.moreGames', count)}
        <Glyph name="arrow" className={css.arrow} />
      </TrackedTapArea>
    </div>
  );
}
