import { catalogue, isBuilt, twistGameByName } from '../../games/catalogue.ts';
import { RoundClock } from '../../games/frame/RoundClock.tsx';
import { usePreparedRound } from '../../games/frame/usePreparedRound.ts';
import { GameCoverCard } from '../../games/GameCoverCard.tsx';
import { useWorksOffline } from '../../services/connectivity.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { TipsTicker } from '../../ui/text/TipsTicker.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { useRoundTime } from '../data/useRoundTime.ts';
import type { TwistRoundConfig } from '../records.ts';
import { lastPaidPlace } from '../rules/prizes.ts';
import { StagePage } from '../stage/StagePage.tsx';
import type { PhaseProps } from './phase.ts';
import css from './RevealGame.module.css';

/** The game of the next round. Its code is fetched meanwhile. */
export function RevealGame({ state }: PhaseProps<'revealGame'>) {
  const { tournament, round, roundConfig } = state;
  const say = useText();
  const { gameIds, rounds } = tournament.config;
  const game = twistGameByName(gameIds[round - 1] ?? '');
  usePreparedRound(game && isBuilt(game) ? game : undefined);
  useWorksOffline();
  return (
    <StagePage title={say('twist.round', round, rounds.length)} end={<RevealRoundClock state={state} />}>
      {game ? (
        <>
          <GameCoverCard game={game} className={css.card} />
          <Board roomy>
            <p className={text.title}>{catalogue[game].question}</p>
          </Board>
        </>
      ) : (
        <p className={text.title}>{say('twist.newerGame')}</p>
      )}
      <div className={css.tips}>
        <PrizeTipLine roundConfig={roundConfig} />
      </div>
    </StagePage>
  );
}

function RevealRoundClock({ state }: Pick<PhaseProps<'revealGame'>, 'state'>) {
  const { tournament, playStartsAt, roundConfig } = state;
  return <RoundClock time={useRoundTime(tournament, playStartsAt, roundConfig.gameRevealTimeInSeconds)} />;
}

function PrizeTipLine({ roundConfig }: { readonly roundConfig: TwistRoundConfig }) {
  const say = useText();
  const tips = [say.plain('twist.tipScore', lastPaidPlace(roundConfig)), say.plain('twist.tipGames')];
  return <TipsTicker tips={tips} />;
}
