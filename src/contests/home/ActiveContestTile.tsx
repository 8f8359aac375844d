/*
 * Lays out the player's own contests on home and keeps them up to date. The provider splits them
 * into `shown` and `more`: the first become cards, the second a button with their number. A
 * finished contest gets its closing animation and comes first, and the reload hooks watch both
 * groups.
 */
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { activeContestTileNotifierProvider } from '../data/activeContests.ts';
import { homeScreenContestNotifierProvider } from '../data/homeContests.ts';
import { useReloadAtTurn, useReloadUntilTurnIsKnown } from '../data/useReloadAtTurn.ts';
import { ActiveContestCard } from './ActiveContestCard.tsx';
import css from './ActiveContestTile.module.css';
import { CompletedContest } from './CompletedContest.tsx';
import { showOwnContests } from './showOwnContests.tsx';

/** The player's own contests above all others: two of them, and how many more there are. */
export function ActiveContestTile() {
  const say = useText();
  const container = useContainer();
  const { shown, more } = useProvider(activeContestTileNotifierProvider);
  const told = useNotifier(activeContestTileNotifierProvider);
  // Contests behind the button count too, so that their turns also cause a reload.
  const own = [...shown, ...more];
  useReloadAtTurn(own, () => container.notifier(homeScreenContestNotifierProvider).refresh(true));
  useReloadUntilTurnIsKnown(own, () => container.notifier(homeScreenContestNotifierProvider).refresh(false));
  const finished = shown.find((contest) => contest.state === 'done');
  const others = shown.filter((contest) => contest.state !== 'done');
  // The finished contest takes one of the places. One done and two live contests give the done one
  // and the first live one; without a done one, both live ones are drawn.
  const cards = finished ? others.slice(0, 1) : others;
  const count = cards.length + (finished ? 1 : 0);
  // Stands below the hooks, because React needs them to run in the same order at each render.
  if (count === 0) return null;

  // A single card is still narrow if the button has to fit beside it.
  const isWide = count === 1 && more.length === 0;
  return (
    <section className={css.tile} aria-label={say.plain('contest.yours')}>
      {finished && <CompletedContest key={finished.id} contest={finished} isWide={isWide} />}
      {cards.map((contest) => (
        <ActiveContestCard
          key={contest.id}
          contest={contest}
          isWide={isWide}
          // Its page says why it was cancelled, so that the card is no longer needed.
          onLeave={() => contest.state === 'cancelled' && told.markContestCrowned(contest)}
        />
      ))}
      {more.length > 0 && <MoreContests contests={more} />}
    </section>
  );
}

/**
 * The number covers only the contests that have no card: with two cards and three more it reads
 * "+3".
 */
function MoreContests({ contests }: { contests: readonly Contest[] }) {
  const say = useText();
  const container = useContainer();
  return (
    <TrackedTapArea
      label={say.plain('contest.more', contests.length)}
      button="myContestTileMoreContestsTapped"
      onTap={() => showOwnContests(container, contests)}
      className={css.more}
    >
      <span className={surface.board}>+{contests.length}</span>
    </TrackedTapArea>
  );
}
