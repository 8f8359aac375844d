/*
 * Shows which game the coming round holds, with a clock at the end of the head, while that game's
 * round and the scenes of the result are prepared. The phase state feeds it all: the tournament
 * gives the configuration, playStartsAt gives the clock its end, and the place gives the film its
 * time. Nothing here moves the show on; the page swaps this view for another when the state
 * changes its kind.
 */
import { useMemo } from 'react';
import { twistGameByName } from '../../games/catalogue.ts';
import { RoundClock } from '../../games/frame/RoundClock.tsx';
import { usePreparedRound } from '../../games/frame/usePreparedRound.ts';
import { useWorksOffline } from '../../services/phone/connectivity.ts';
import { TipsTicker } from '../../ui/text/TipsTicker.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { useRoundScope } from '../data/useRoundScope.ts';
import { useRoundTime } from '../data/useRoundTime.ts';
import type { TwistRoundConfig } from '../records.ts';
import { RoundsBar } from '../rounds/RoundsBar.tsx';
import { lastPaidPlace } from '../rules/prizes.ts';
import { RevealFilm } from '../scenes/RevealFilm.tsx';
import { useCurrentScene } from '../scenes/useCurrentScene.ts';
import { resultNeeds, usePreparedScenes } from '../scenes/usePreparedScenes.ts';
import { StagePage } from '../stage/StagePage.tsx';
import type { PhaseProps } from './phase.ts';
import css from './RevealGame.module.css';

/** The game of the next round. Its code is fetched meanwhile. */
export function RevealGame({ state }: PhaseProps<'revealGame'>) {
  const { tournament, round, roundConfig, playStartsAt, place } = state;
  const { config } = tournament;
  // Rounds count from 1 and the ids from 0, so round 3 reads gameIds[2].
  const game = twistGameByName(config.gameIds[round - 1] ?? '');
  usePreparedRound(game, useRoundScope(tournament, round));
  const isLast = round === config.rounds.length;
  // The memo keeps one and the same value while the show, the round and isLast stay, so that an
  // unrelated render does not hand the hook new needs.
  usePreparedScenes(useMemo(() => resultNeeds(tournament.id, round, isLast), [tournament.id, round, isLast]));
  useWorksOffline();
  const clock = useRoundTime(tournament, playStartsAt, roundConfig.gameRevealTimeInSeconds);
  const film = useCurrentScene(tournament, place).time;
  return (
    <StagePage
      head={<RoundsBar config={config} current={round} />}
      end={<RoundClock time={clock} />}
      className={css.place}
    >
      <RevealFilm config={config} round={round} time={film} />
      <div className={css.tips}>
        <PrizeTipLine round={roundConfig} />
      </div>
    </StagePage>
  );
}

function PrizeTipLine({ round }: { readonly round: TwistRoundConfig }) {
  const say = useText();
  const paid = lastPaidPlace(round);
  const tips = [say.plain('twist.tipGames')];
  // The tip on prizes goes first, and only if a place is paid: with paid at 0 the ticker gets the
  // general tip alone.
  return <TipsTicker tips={paid > 0 ? [say.plain('twist.tipScore', paid), ...tips] : tips} />;
}
