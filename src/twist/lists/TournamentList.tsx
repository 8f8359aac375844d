/*
 * Lists the open shows of one type, or says why there are none. TournamentList picks between
 * cards, an empty board, an error with a retry and a loader; Cards draws the list, and scrolls it
 * back to the top when the player gets an own show while another page covers this one.
 */
import { useEffect, useRef } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { usePage } from '../../navigation/navigation.ts';
import { whileIdle } from '../../services/time/whileIdle.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { EmptyView } from '../../ui/lists/EmptyView.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { useSteadyItems } from '../../ui/lists/useSteadyItems.ts';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { useIsPainted } from '../../ui/motion/useIsPainted.ts';
import { useText } from '../../ui/text/useText.tsx';
import { openShowsProvider, ownShowProvider, retryOpenShows } from '../data/tournaments.ts';
import { type OpenShow, showFacts } from '../rules/openShows.ts';
import css from './TournamentList.module.css';
import { TwistTournamentCard } from './TwistTournamentCard.tsx';

/**
 * The keys are also the type of the `type` prop, so a new kind starts with its two texts here.
 */
const texts = {
  mega: { failed: 'twist.megaFailed', empty: 'twist.noMega' },
  quick: { failed: 'twist.quickFailed', empty: 'twist.noQuick' },
} as const;

/** The shows of one kind that can be entered, the player's own one first. */
export function TournamentList({ type }: { readonly type: keyof typeof texts }) {
  const say = useText();
  const container = useContainer();
  const { status, data } = useProvider(openShowsProvider({ type }));
  const { failed, empty } = texts[type];
  // Data comes before status: shows that are there are drawn whatever the status says. An empty
  // list falls through to the empty board, and the error is drawn only when there is no data at
  // all.
  if (data && data.length > 0) return <Cards type={type} shows={data} />;
  return (
    <div className={css.middle}>
      {data ? (
        <Board>
          <EmptyView title={say(empty)} />
        </Board>
      ) : status === 'error' ? (
        <Board>
          <ErrorRetryView message={say(failed)} onRetry={() => retryOpenShows(container)} />
        </Board>
      ) : (
        <LogoLoader />
      )}
    </div>
  );
}

/**
 * A show without an id is known by its configuration: configId 7 gives 'configuration 7'. The
 * prefix keeps such a key apart from real ids.
 */
const keyOf = (show: OpenShow) => {
  const { id, configId } = showFacts(show);
  return id ?? `configuration ${configId}`;
};

/** How many cards fit on the screen. The others are drawn after the first paint. */
const FIRST_CARDS = 2;

interface CardsProps {
  readonly type: keyof typeof texts;
  readonly shows: readonly OpenShow[];
}

function Cards({ type, shows }: CardsProps) {
  // Gets the keys of all shows in drawing order. They must equal the data-item of the rows, so
  // both come from keyOf.
  const steady = useSteadyItems(shows.map(keyOf));
  // With five shows, two are drawn at first and five after the paint, as slice with an undefined
  // end takes the rest.
  const isPainted = useIsPainted();
  const list = useRef<HTMLUListElement>(null);
  const page = usePage();
  const ownId = useProvider(ownShowProvider({ type }), (own) => own?.id);
  // Runs when the own show's id changes, and does nothing without one. What whileIdle returns goes
  // to React as the cleanup.
  useEffect(() => {
    if (!ownId) return;
    // Players who come back from their show see it at once: it now stands before all others.
    return whileIdle(() => {
      // Asked when the idle moment comes, not when the effect runs. If this page is on top by
      // then, the list stays where it is, so it does not jump under a player who is looking at it.
      if (!page.isOnTop()) list.current?.scrollTo({ top: 0 });
    });
  }, [page, ownId]);
  return (
    <ul ref={list} className={css.cards} {...steady}>
      {shows.slice(0, isPainted ? undefined : FIRST_CARDS).map((show) => (
        <li key={keyOf(show)} data-item={keyOf(show)} className={css.card}>
          <TwistTournamentCard show={show} />
        </li>
      ))}
    </ul>
  );
}
