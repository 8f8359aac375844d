import { useRef } from 'react';
import { useNavigation, useRoute } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { TabBar } from '../../ui/controls/SkewedTabBar.tsx';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { useFlight } from '../../ui/motion/useFlight.ts';
import { usePreparedPictures } from '../../ui/pictures/usePreparedPictures.ts';
import { useText } from '../../ui/text/useText.tsx';
import { HelpKey } from '../help/HelpKey.tsx';
import { StagePage } from '../stage/StagePage.tsx';
import { type ShowMode, showModeNames, showModes } from '../stage/showModes.ts';
import { useStageMusic } from '../stage/useStageMusic.ts';
import { nextPictures } from './nextPictures.ts';
import { PracticePage } from './PracticePage.tsx';
import { TournamentList } from './TournamentList.tsx';
import css from './TournamentTypePage.module.css';
import { WalletBalanceChip } from './WalletBalanceChip.tsx';

/** What can be joined or practised, in three tabs of one page. */
export default function TournamentTypePage() {
  const say = useText();
  const navigation = useNavigation();
  const { tournamentType: chosen } = useRoute('tournamentType').params;
  useStageMusic();
  usePreparedPictures(nextPictures);
  // A list that was opened stays, with its place.
  const opened = useRef(new Set<ShowMode>()).current.add(chosen);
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

function ModeName({ mode }: { readonly mode: ShowMode }) {
  const say = useText();
  const name = useFlight<HTMLSpanElement>(`${mode} show`);
  return (
    <span ref={name} className={css.name}>
      {say(showModes[mode].name)}
    </span>
  );
}
