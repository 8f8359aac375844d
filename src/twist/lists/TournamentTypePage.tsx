/*
 * Puts the tournaments and the practice shelf into one page with tabs. The route's parameter says
 * which tab is chosen, and choosing one navigates instead of setting state, so the page follows
 * the route. Lists are mounted when their tab is first chosen and then kept, hidden by a class.
 * The pictures for the first visible games and the fee drawer are prepared early, with games named
 * in both orders counted once.
 */
import { useRef } from 'react';
import { defaultGameOrder, regularGames } from '../../games/catalogue.ts';
import { pictureOf } from '../../games/GameCoverCard.tsx';
import { useNavigation, useRoute } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { TabBar } from '../../ui/controls/SkewedTabBar.tsx';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { useFlight } from '../../ui/motion/useFlight.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { usePreparedPages } from '../../ui/pictures/usePreparedPages.ts';
import { usePreparedPictures } from '../../ui/pictures/usePreparedPictures.ts';
import { useText } from '../../ui/text/useText.tsx';
import { HelpKey } from '../help/HelpKey.tsx';
import { StagePage } from '../stage/StagePage.tsx';
import { type ShowMode, showModeNames, showModes } from '../stage/showModes.ts';
import { useStageMusic } from '../stage/useStageMusic.ts';
import { PracticePage } from './PracticePage.tsx';
import { TournamentList } from './TournamentList.tsx';
import css from './TournamentTypePage.module.css';
import { WalletBalanceChip } from './WalletBalanceChip.tsx';

/** How many cards are visible before the player scrolls. */
const firstGames = new Set([...defaultGameOrder.slice(0, 3), ...regularGames.slice(0, 4)]);

/** What the drawer for a show's fee and the tab for practice begin with. */
const TAB_PICTURES: readonly PictureName[] = [
  'people/point.svg',
  'things/pouch.svg',
  'things/coin.svg',
  ...[...firstGames].map((game) => pictureOf(game)),
];

/** What can be joined or practised, in three tabs of one page. */
export default function TournamentTypePage() {
  const say = useText();
  const navigation = useNavigation();
  // The single source for the chosen tab: it sets the mark in the bar, the help topic and the list
  // in front.
  const { tournamentType: chosen } = useRoute('tournamentType').params;
  useStageMusic();
  usePreparedPictures(TAB_PICTURES);
  usePreparedPages('tournamentPage', 'tryGame');
  // A list that was opened stays, with its place.
  const opened = useRef(new Set<ShowMode>()).current.add(chosen);
  // The set grows by the chosen mode in each render. Who starts with mega and goes on to practice
  // has these two mounted, and quick not yet. Filtering showModeNames, and not walking through the
  // set, keeps the lists in the order of the tabs. The tab numbers are places in the same array
  // the labels come from, which is why the lookups need no check for undefined.
  return (
    <StagePage
      head={
        <TabBar
          label={say.plain('twist.title')}
          className={css.tabs}
          labels={showModeNames.map((mode) => <ModeName key={mode} mode={mode} />)}
          chosen={showModeNames.indexOf(chosen)}
          onChoose={(tab) => navigation.go(showModes[showModeNames[tab]!].page)}
          report={(tab) => ({
            button: 'exploreTwist',
            properties: { type: showModeNames[tab]!, from: 'tournament_type_page' },
          })}
        />
      }
      end={
        <>
          <HelpKey topic={chosen === 'practice' ? 'games' : 'tournaments'} />
          <WalletBalanceChip />
        </>
      }
      className={css.lists}
    >
      <AfterPaint>
        {showModeNames
          .filter((mode) => opened.has(mode))
          .map((mode) => (
            <div key={mode} className={classes(css.list, mode !== chosen && css.aside)}>
              {mode === 'practice' ? <PracticePage /> : <TournamentList type={mode} />}
            </div>
          ))}
      </AfterPaint>
    </StagePage>
  );
}

/**
 * Used as a tab's label. The flight's name must match the one on the mode's card in TwistHomePage,
 * as the name lands here when the player comes from there.
 */
function ModeName({ mode }: { readonly mode: ShowMode }) {
  const say = useText();
  const name = useFlight<HTMLSpanElement>(`${mode} show`);
  return (
    <span ref={name} className={css.name}>
      {say(showModes[mode].name)}
    </span>
  );
}
