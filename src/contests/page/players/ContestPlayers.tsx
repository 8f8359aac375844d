/*
 * Shows the players of a contest as a long list of which just the part near the view is drawn,
 * with keys that scroll to the own row or to the next prize. The players come from a provider, and
 * one hook turns the scroll position into small results. It is used twice: the outer component
 * asks where the own row is, the inner one which rows to draw. Thus a scroll that changes just the
 * drawn rows leaves the titles and keys alone. Scrolling to a row relies on the list having its
 * full height, not merely that of the drawn rows.
 */
import { type CSSProperties, memo, type RefObject, useCallback, useMemo, useRef } from 'react';
import { createPortal } from 'react-dom';
import { useContainer, useNotifier, useProvider } from '../../../container/react.ts';
import type { CachedLeaderboardEntry } from '../../../models/cashBattle.ts';
import { useNavigation, usePreparedPage } from '../../../navigation/navigation.ts';
import surface from '../../../ui/boards/surfaces.module.css';
import { classes } from '../../../ui/classes.ts';
import { TrackedTapArea } from '../../../ui/controls/TrackedTapArea.tsx';
import { ErrorRetryView } from '../../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../../ui/motion/LogoLoader.tsx';
import { Glyph } from '../../../ui/pictures/Glyph.tsx';
import { formatAmount } from '../../../ui/text/formatAmount.ts';
import { Money } from '../../../ui/text/Money.tsx';
import { useText } from '../../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../../user/currentUser.ts';
import type { Contest } from '../../contest.ts';
import { contestUsersNotifierProvider } from '../../data/contestUsers.ts';
import { TransparencyCoachMark } from '../../notices/TransparencyCoachMark.tsx';
import { markTransparencyIntroSeen } from '../../notices/transparencyIntro.ts';
import { mapArt, mapOf } from '../../rules/maps.ts';
import { isDisqualified } from '../../rules/phases.ts';
import { playerToOvertake } from '../../rules/playerToOvertake.ts';
import { ContestLeaderboardRow } from './ContestLeaderboardRow.tsx';
import css from './ContestPlayers.module.css';
import { LeaderboardRefreshHint } from './LeaderboardRefreshHint.tsx';
import {
  BLOCK_ROWS,
  drawnRows,
  needsWayToRow,
  type PlayersWindow,
  placeOfRow,
  type RowPlace,
} from './playersView.ts';
import { scrollToRow } from './scrollToRow.ts';
import { type PlayerViews, startOfList, usePlayersWindow } from './usePlayersWindow.ts';

interface ContestPlayersProps {
  readonly contest: Contest;
  /** The page's scroll view. */
  readonly view: RefObject<HTMLElement | null>;
  /** Where to draw the refresh hint and the key to the next prize, if not above the list. */
  readonly hintsAt?: HTMLElement | null | undefined;
}

/**
 * One shared empty list, so that the players stay the same object from render to render while
 * nothing is loaded. A new list each time would defeat the memo of the column widths.
 */
const NOBODY: readonly CachedLeaderboardEntry[] = [];
/** Until the list is measured. */
const ROWS_AT_FIRST: readonly [number, number] = [0, 16];
/**
 * An undefined place means not known, which is different from out of sight: neither key appears on
 * account of it.
 */
const NOT_MEASURED = {
  own: undefined as RowPlace | undefined,
  hasLeftTop: false,
};

/** Everybody who plays in the contest, best first, with the way to the own row and to the next prize. */
export function ContestPlayers({ contest, view, hintsAt }: ContestPlayersProps) {
  const provider = contestUsersNotifierProvider({ contestId: contest.id });
  const { status, data } = useProvider(provider);
  const notifier = useNotifier(provider);
  const ownId = useProvider(currentUserStateNotifierProvider, (user) => user?.id);
  const say = useText();
  const titles = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLOListElement>(null);
  // Kept as one object between renders, since it is handed both to the hook and to the rows.
  const views = useMemo(() => ({ view, titles, list }), [view]);
  // Once true it stays true while the component is mounted. It tells a row that has been scrolled
  // away from one that was not reached yet.
  const wasInSight = useRef(false);

  const players = data?.users ?? NOBODY;
  const columns = useMemo(() => columnsFor(players), [players]);
  // Gives -1 for somebody who is not in the list. The place then stays undefined, and with it both
  // keys stay away.
  const ownIndex = players.findIndex(({ userID }) => userID === ownId);
  // The view is taken as one row shorter than it is. With a height of 600 and rows of 60, 540
  // count, so at the very top the tenth row is already below: the key at the foot would hide it.
  const { own, hasLeftTop } = usePlayersWindow(
    views,
    players,
    contest,
    (window: PlayersWindow) => ({
      // The key to the own row covers the last row.
      own: ownIndex < 0 ? undefined : placeOfRow({ ...window, height: window.height - window.row }, ownIndex),
      hasLeftTop: window.offset > 0,
    }),
    NOT_MEASURED,
  );
  // Must come before the next line, so that a row in sight counts as seen in this same render.
  if (own === 'inSight') wasInSight.current = true;
  const showsWayToOwn = own !== undefined && needsWayToRow(own, ownIndex, wasInSight.current);

  const nextIndex = playerToOvertake(contest, players, ownIndex);
  // Not before the place of the own row is known, or the key would appear and vanish at once.
  const isAhead = own !== undefined && !showsWayToOwn && !isDisqualified(contest);
  // Undefined as well when the index lies outside the list, so the key below needs no check of its
  // own for that.
  const next = isAhead ? players[nextIndex] : undefined;
  const hidesWon = contest.isPractice;
  const open = useOpenProof(contest.id);
  const prepared = usePreparedPage('contestTransparencyScreen');
  // Measures at the moment of the tap, as the height above the list may have changed since the
  // last render. The height of a row comes from the whole list: 6000 for 100 players makes 60.
  // Before the elements are mounted it does nothing.
  const goTo = (index: number) => {
    if (!view.current || !titles.current || !list.current) return;
    const start = startOfList(view.current, titles.current, list.current);
    scrollToRow(view.current, index, start, list.current.offsetHeight / players.length);
  };

  // Stands beside the refresh hint, and at the foot of the list once that is scrolled away.
  const wayToNext = next && !next.disqualified && !next.banned && (
    <TrackedTapArea
      hasText
      className={classes(surface.cut, hasLeftTop ? css.way : css.next)}
      onTap={() => goTo(nextIndex)}
    >
      {say('contest.nextWinning', <Money amount={next.estCashReward} />)}
    </TrackedTapArea>
  );

  // The refresh hint goes once the contest is done or the viewer is disqualified. The key to the
  // next prize stands here while the list is at its top and moves to the foot afterwards, so it is
  // not shown twice.
  const hints = (
    <div className={css.hint}>
      {contest.state !== 'done' && !isDisqualified(contest) && (
        <LeaderboardRefreshHint contestId={contest.id} />
      )}
      {!hasLeftTop && wayToNext}
    </div>
  );

  // The loader appears only while there is no data, so a refresh does not replace rows already
  // shown. The count is handed to the stylesheet because the rows are placed by their index, and
  // the list needs to know how many there are beyond those drawn.
  return (
    <section ref={prepared} className={css.players} aria-label={say.plain('contest.players')} style={columns}>
      {hintsAt ? createPortal(hints, hintsAt) : hints}
      <StatsTitles titles={titles} top={mapArt(mapOf(contest)).top} hidesWon={hidesWon} />
      {!data && status === 'loading' && (
        <div className={css.waiting}>
          <LogoLoader />
        </div>
      )}
      {status === 'error' && <ErrorRetryView onRetry={() => notifier.refreshLeaderboardIfStale()} />}
      <ol ref={list} className={css.list} style={{ '--count': players.length } as CSSProperties}>
        <Rows
          views={views}
          contest={contest}
          players={players}
          ownId={ownId}
          hidesWon={hidesWon}
          contestId={contest.id}
          isDone={contest.state === 'done'}
          onOpen={open}
        />
        <TransparencyCoachMark contest={contest} />
      </ol>
      <div className={css.foot}>
        {showsWayToOwn ? (
          <TrackedTapArea hasText className={classes(surface.cut, css.way)} onTap={() => goTo(ownIndex)}>
            {say('contest.you')}
            <Glyph name="down" className={classes(css.arrow, own === 'above' && css.up)} />
          </TrackedTapArea>
        ) : (
          hasLeftTop && wayToNext
        )}
      </div>
    </section>
  );
}

/**
 * What a block passes on to its rows. The memo on the block compares these one by one, so a value
 * made anew at each render would draw every block again.
 */
interface BlockProps {
  readonly players: readonly CachedLeaderboardEntry[];
  readonly ownId: string | undefined;
  readonly hidesWon: boolean;
  readonly contestId: string;
  readonly isDone: boolean;
  readonly onOpen: (player: CachedLeaderboardEntry) => void;
}

interface RowsProps extends BlockProps {
  readonly views: PlayerViews;
  readonly contest: Contest;
}

/** A component of its own, so that scrolling renders the rows only. */
function Rows({ views, contest, ...block }: RowsProps) {
  const { length } = block.players;
  // Asks for the range of rows near the view, with the end not included. Until it is measured, the
  // range for the first screen is used, and a shorter list simply yields fewer rows.
  const [from, to] = usePlayersWindow(
    views,
    block.players,
    contest,
    (window) => drawnRows(window, length),
    ROWS_AT_FIRST,
  );
  // Rounds up, so the last block may reach beyond the range. If a block had 8 rows, a range from 8
  // to 20 would give the starts 8 and 16, which together draw up to row 24.
  const starts = Array.from(
    { length: Math.ceil((to - from) / BLOCK_ROWS) },
    (_, place) => from + place * BLOCK_ROWS,
  );
  // The first row serves as the key, so a block that stays in the range is kept while others come
  // and go at the edges.
  return starts.map((start) => <Block key={start} start={start} {...block} />);
}

/**
 * Skipped as long as its start and the shared props are unchanged. The slice ends by itself at the
 * end of the list, and the index adds the start: the fourth row of a block from 8 has index 11.
 */
const Block = memo(({ start, players, ownId, ...row }: BlockProps & { readonly start: number }) =>
  players
    .slice(start, start + BLOCK_ROWS)
    .map((player, place) => (
      <ContestLeaderboardRow
        key={player.userID}
        player={player}
        index={start + place}
        isOwn={player.userID === ownId}
        {...row}
      />
    )),
);

/** Leads to a player's games. After that, the player needs no hint any more that it does. */
function useOpenProof(id: string): (player: CachedLeaderboardEntry) => void {
  const container = useContainer();
  const navigation = useNavigation();
  // Keeps the same function between renders, on which the memo of the blocks depends.
  return useCallback(
    ({ userID }) => {
      // Marked before the page changes, while the list is still there.
      markTransparencyIntroSeen(container);
      navigation.push('contestTransparencyScreen', { id, userID });
    },
    [container, navigation, id],
  );
}

/** The widths of the columns, in characters of their longest number. */
function columnsFor(players: readonly CachedLeaderboardEntry[]): CSSProperties {
  // Gives 0 for an empty list.
  const longest = (text: (player: CachedLeaderboardEntry) => string) =>
    players.reduce((most, player) => Math.max(most, text(player).length), 0);
  // The rank takes its width from the number of players, as 250 of them need at most 3 digits.
  // Points and prizes are measured as text: 1480 points count as 4 characters. The cast is needed
  // because the type of styles does not know custom properties.
  return {
    '--rank-length': `${players.length}`.length,
    '--points-length': longest(({ battlePoints }) => `${battlePoints}`),
    '--prize-length': longest(({ estCashReward }) => formatAmount(estCashReward)),
  } as CSSProperties;
}

interface TitlesProps {
  readonly titles: RefObject<HTMLDivElement | null>;
  /**
   * The size of the top group for this map, used both as the title itself and in its spoken label.
   */
  readonly top: number;
  readonly hidesWon: boolean;
}

/**
 * The empty first cell stands over the ranks, and the others follow the order of the figures in a
 * row. The prize title goes together with the prize column in practice. The outer element carries
 * the ref by which the start of the list is measured, so without it the keys would not scroll.
 */
function StatsTitles({ titles, top, hidesWon }: TitlesProps) {
  const say = useText();
  return (
    <div ref={titles} className={css.titles}>
      <div className={classes(css.columns, surface.inset, hidesWon && css.practice)}>
        <span />
        <span className={css.name}>{say('contest.players')}</span>
        <span role="img" aria-label={say.plain('contest.kills')}>
          <Glyph name="aim" />
        </span>
        <span role="img" aria-label={say.plain('contest.firstPlaces')}>
          <Glyph name="first" />
        </span>
        <span role="img" aria-label={say.plain('contest.top', top)} className={css.top}>
          {top}
        </span>
        <span>{say('contest.ptsColumn')}</span>
        {!hidesWon && <span>{say('contest.wonColumn')}</span>}
      </div>
    </div>
  );
}
