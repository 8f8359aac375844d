/*
 * Sums up a show that is over: a carousel with the podium and the table of all totals, and below
 * it the winner of each round and the PlayAgainKey. Everything is drawn from the results in the
 * phase state, and the page number is the only state kept here. The podium also takes the time of
 * the current scene, by which podiumScene places its parts.
 */
import { useState } from 'react';
import { catalogue, twistGameByName } from '../../games/catalogue.ts';
import { pictureOf } from '../../games/GameCoverCard.tsx';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Carousel } from '../../ui/lists/Carousel.tsx';
import { PageDots } from '../../ui/lists/PageDots.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { OrdinalText } from '../../ui/text/OrdinalText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { type Face, facesOf } from '../rules/faces.ts';
import { podiumScene } from '../scenes/podiumScene.ts';
import { useCurrentScene } from '../scenes/useCurrentScene.ts';
import { useScene } from '../scenes/useScene.ts';
import { PlayerSlug } from '../tables/PlayerSlug.tsx';
import { TotalsTable } from '../tables/TotalsTable.tsx';
import { PlayAgainKey } from './PlayAgainKey.tsx';
import type { PhaseProps } from './phase.ts';
import css from './TournamentSummary.module.css';

interface TournamentSummaryProps extends Pick<PhaseProps<'showingScore'>, 'state'> {
  readonly ownId: string;
}

/** The end of a show: the three who have won most, everybody on the next page, and the best of each round. */
export function TournamentSummary({ state, ownId }: TournamentSummaryProps) {
  const say = useText();
  // Goes one way: the carousel reports its page and the dots follow. The dots are given a fixed
  // count of 2, so another page among the items needs a change there too.
  const [page, setPage] = useState(0);
  return (
    <>
      <Carousel
        label={say.plain('twist.totalWon')}
        className={css.pages}
        items={[
          <Podium key="podium" state={state} ownId={ownId} />,
          <div key="totals" className={css.totals}>
            <TotalsTable totals={state.results.totals} ownId={ownId} />
          </div>,
        ]}
        onPageChange={setPage}
      />
      <div className={css.lower}>
        <RoundWinners state={state} />
        <PlayAgainKey />
      </div>
      <div className={classes(surface.cut, css.dots)}>
        <PageDots count={2} index={page} />
      </div>
    </>
  );
}

function Podium({ state, ownId }: TournamentSummaryProps) {
  const { winners } = state.results;
  // The scene finds its elements by name: stage is the ref of the whole, and part gives the props
  // for one of them. The names are built from the place, as in "winner1", and have to match those
  // in podiumScene.
  const { stage, part } = useScene(podiumScene, useCurrentScene(state.tournament, state.place).time);
  // Made from all winners, the player included, so that faces[index] belongs to the winner at the
  // same index. The player's own entry is then passed over for 'ravi'.
  const faces = facesOf(winners.map(({ userId }) => userId));
  return (
    <div ref={stage} className={css.winners}>
      <ol className={css.podium}>
        {winners.map(({ userId, place, total }, index) => (
          <li key={userId} {...part(`winner${place}`)}>
            <Winner place={place} face={userId === ownId ? 'ravi' : faces[index]!} />
            <Board className={css.desk}>
              <b className={classes(surface.inset, css.place)}>
                <OrdinalText number={place} />
              </b>
              <p className={css.name}>
                <PlayerSlug userId={userId} />
              </p>
              <Money amount={total} className={text.green} />
            </Board>
          </li>
        ))}
      </ol>
    </div>
  );
}

/** The first has the trophy. */
function Winner({ place, face }: { readonly place: number; readonly face: Face | 'ravi' }) {
  // The player in first place gets a single picture and no separate cup. A different winner in
  // first place gets a face with the cup on it, and the player in second place gets the 'ravi'
  // face without one.
  if (place === 1 && face === 'ravi') return <Picture name="people/hold_bust.svg" className={css.holder} />;
  return (
    <span className={css.winner}>
      <Picture name={`twist_tournaments/${face}.svg`} className={css.face} />
      {place === 1 && <Picture name="things/cup.svg" className={css.cup} />}
    </span>
  );
}

/**
 * Takes the first row of each round as its winner, so it counts on rows being sorted with the best
 * in front. A round without rows leaves no line.
 */
function RoundWinners({ state: { results, tournament } }: Pick<TournamentSummaryProps, 'state'>) {
  const say = useText();
  return (
    <Board className={css.best}>
      {results.rounds.map(({ rows: [first] }, index) => {
        // The results and the ids both count from 0, so no shift is needed here; only the title
        // adds 1. If the game is not known, its cover and name are left out and the winner still
        // shows.
        const game = twistGameByName(tournament.config.gameIds[index] ?? '');
        // Measured by the results and not by the configuration: of 5 results, index 4 is called
        // the final.
        const isFinal = index === results.rounds.length - 1;
        return (
          first && (
            // biome-ignore lint/suspicious/noArrayIndexKey: a round is its place.
            <p key={index} className={css.round}>
              {game && <Picture name={pictureOf(game)} className={css.cover} />}
              <span className={text.soft}>
                {isFinal ? say('twist.final') : say('twist.roundTitle', index + 1)}
              </span>
              <span>{game && catalogue[game].displayName}</span>
              <b className={css.first}>
                <span>
                  <PlayerSlug userId={first.userId} />
                </span>
                <span className={text.amber}>{first.points}</span>
              </b>
            </p>
          )
        );
      })}
    </Board>
  );
}
