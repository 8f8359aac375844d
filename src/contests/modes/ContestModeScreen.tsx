/*
 * Draws the page for one kind of contest, chosen by the `contestMode` route. The style from the
 * route keys the heading, the contest list and the filter, so the parts share state through
 * providers and hand down only that style. `Contests` takes the loaded list, narrows it by the
 * applied filter and gives the rest to `LongList`, which leaves the drawing to a virtualizer.
 * Pulling down, coming back to the page and retrying after a failure all act on the same list
 * notifier.
 */
import { useMemo, useRef } from 'react';
import { Virtualizer } from 'virtua';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { useRoute, useWhileOnTop } from '../../navigation/navigation.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import { onCatchUp } from '../../services/phone/onCatchUp.ts';
import { classes } from '../../ui/classes.ts';
import { AppBackButton } from '../../ui/controls/AppBackButton.tsx';
import { ScrollPage } from '../../ui/layers/ScrollPage.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { InfoRowsView } from '../../ui/lists/InfoRowsView.tsx';
import { useScrollPlace } from '../../ui/lists/useScrollPlace.ts';
import { useTryAgain } from '../../ui/lists/useTryAgain.ts';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import { useAfterPaint } from '../../ui/motion/useAfterPaint.ts';
import { useFlight } from '../../ui/motion/useFlight.ts';
import { Picture, type PictureName } from '../../ui/pictures/Picture.tsx';
import { Place } from '../../ui/pictures/Place.tsx';
import { compactAmountIn } from '../../ui/text/formatAmount.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { useWholeWords } from '../../ui/text/useWholeWords.ts';
import { NO_MONEY } from '../../value/paise.ts';
import { globalStatsForAppNotifierProvider, wonByGamers } from '../../wallet/balance/globalStats.ts';
import { CatalogueContestCard } from '../card/CatalogueContestCard.tsx';
import type { Contest } from '../contest.ts';
import { useReloadAtTurn } from '../data/useReloadAtTurn.ts';
import { ContestFilterBar } from './ContestFilterBar.tsx';
import css from './ContestModeScreen.module.css';
import { matchesFilter } from './contestFilter.ts';
import { contestFilterNotifierProvider } from './contestFilterState.ts';
import { type ContestModeStyle, contestModes } from './contestModes.ts';
import { ModeSign } from './ModeSign.tsx';
import { contestModeStyleJoinableContestProvider } from './modeContests.ts';
import { NoTournamentMatchView } from './NoTournamentMatchView.tsx';

/**
 * Holds the background of each kind and not just the one on the route, as it is worked out when
 * the module loads, before a route is known. A kind added to `contestModes` joins by itself.
 */
export const firstPictures: readonly PictureName[] = Object.values(contestModes).map(({ place }) => place);

/** Everything that can be joined of one kind of contest. */
export default function ContestModeScreen() {
  const container = useContainer();
  const { type: style } = useRoute('contestMode').params;
  // Names the same provider and style as `Contests` does, so a refresh started here reloads the
  // list that is shown there.
  const contests = useNotifier(contestModeStyleJoinableContestProvider({ style }));
  useWhileOnTop(() => {
    // Checks once on coming to the top, then hands the same check to `onCatchUp` for later.
    // Calling it often costs little, since `catchUp` sends nothing while the list is still young.
    contests.catchUp();
    return onCatchUp(container, contests.catchUp);
  }, contests);
  const refresh = () => {
    trackEvent(container, 'pullDownToRefresh', { page: 'contestModePage' });
    // Unlike `catchUp`, this reads anew however young the list is.
    return contests.refresh();
  };
  return (
    <ScrollPage
      head={
        <>
          <Head style={style} />
          <ContestFilterBar list={style} />
        </>
      }
      onRefresh={refresh}
    >
      <AfterPaint>
        <WonByGamers />
        <Contests style={style} />
      </AfterPaint>
    </ScrollPage>
  );
}

function Head({ style }: { style: ContestModeStyle }) {
  const say = useText();
  const { title, subtitle, place } = contestModes[style];
  // The style is part of the name, as in "mega title" and "mega sign", so neither the two elements
  // nor the kinds share a name. The same ref also serves `useWholeWords`, so both hooks work on
  // the one heading.
  const name = useFlight<HTMLHeadingElement>(`${style} title`);
  useWholeWords(name);
  const sign = useFlight<HTMLSpanElement>(`${style} sign`);
  return (
    <header className={css.head}>
      <Place name={place} height={178} fade={0} className={css[style]} />
      <AppBackButton />
      <div className={css.words}>
        <h1 ref={name} className={classes(text.mega, text.inked, css.title)}>
          {say(title)}
        </h1>
        <p className={text.inked}>{say(subtitle)}</p>
      </div>
      <ModeSign ref={sign} style={style} className={css.sign} />
    </header>
  );
}

function WonByGamers() {
  const say = useText();
  const stats = useProvider(globalStatsForAppNotifierProvider);
  // A missing figure counts as no money, and then the row below is left out instead of showing a
  // zero.
  const won = wonByGamers(stats) ?? NO_MONEY;
  // Keeps its height while it loads, so that no card moves under a thumb.
  if (stats.kind === 'loading') return <div className={css.figures} />;
  const row = (
    <>
      <Picture name="things/pouch.svg" className={css.pouch} />
      {say('joinDrawer.wonByGamers', compactAmountIn(say.plain, won))}
    </>
  );
  return (
    <InfoRowsView
      rows={won > NO_MONEY ? [row] : []}
      label={say.plain('contestModeList.figures')}
      className={css.figures}
    />
  );
}

/**
 * Chooses between waiting, an empty view and the cards. The choice goes by `data` and not by
 * `status`, so as long as a list is held it stays on screen while a reload runs or fails.
 */
function Contests({ style }: { style: ContestModeStyle }) {
  const say = useText();
  const provider = contestModeStyleJoinableContestProvider({ style });
  const { data, status } = useProvider(provider);
  // Can be taken off the notifier and passed around, because `refresh` is an arrow function kept
  // in a field and holds on to its `this`.
  const { refresh } = useNotifier(provider);
  const hasFailed = useTryAgain(status, refresh);
  // Stands above the early returns because hooks must run in the same order on every render. Until
  // the first list is there, it gets an empty one.
  useReloadAtTurn(data ?? [], refresh, true);
  // Selects only the applied half of the filter, so what is merely picked in the sheet does not
  // narrow the list.
  const filter = useAfterPaint(
    useProvider(contestFilterNotifierProvider({ list: style }), ({ global }) => global),
  );
  // Stays undefined until there is data, which keeps "not loaded" apart from "nothing matches":
  // undefined leads to the loader or the error, an empty array to the view with the key that
  // removes the filter.
  const shown = useMemo(() => data?.filter((contest) => matchesFilter(contest, filter)), [data, filter]);
  if (!shown) {
    return (
      <div className={css.waiting}>
        {hasFailed ? (
          <ErrorRetryView
            message={say('contestModeList.notLoaded')}
            busy={status === 'loading'}
            onRetry={refresh}
          />
        ) : (
          <LogoLoader />
        )}
      </div>
    );
  }
  // Follows `global` because that is the half this list was narrowed by. With no filter applied
  // the view falls back to its children, the plain message that there are no contests.
  if (shown.length === 0) {
    return (
      <NoTournamentMatchView list={style} follows="global">
        <p className={classes(text.head, css.none)}>{say('noTournamentsAvailable')}</p>
      </NoTournamentMatchView>
    );
  }
  return <LongList contests={shown} />;
}

/** Draws only the cards that are near. */
function LongList({ contests }: { contests: readonly Contest[] }) {
  const place = useRef<HTMLDivElement>(null);
  // The ref is filled only once the `div` is in the page, so there is no scroll element on the
  // first render and the virtualizer waits for it. The `div` must therefore be drawn in any case.
  // `startMargin` tells the virtualizer how much content lies above the list.
  const [scroll, startMargin] = useScrollPlace(place);
  return (
    <div ref={place} className={css.list}>
      {scroll && (
        <Virtualizer
          as="ul"
          item="li"
          scrollRef={{ current: scroll }}
          startMargin={startMargin}
          data={contests}
        >
          {(contest) => (
            <div key={contest.id || `config ${contest.configId}`} className={css.card}>
              <CatalogueContestCard contest={contest} />
            </div>
          )}
        </Virtualizer>
      )}
    </div>
  );
}
