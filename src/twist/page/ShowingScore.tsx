import type { ReactNode } from 'react';
import { useProvider } from '../../container/react.ts';
import { RoundClock } from '../../games/frame/RoundClock.tsx';
import { useWorksOffline } from '../../services/connectivity.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { Money } from '../../ui/text/Money.tsx';
import { OrdinalText } from '../../ui/text/OrdinalText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
import { pointsNotifierProvider } from '../data/points.ts';
import { useRoundTime } from '../data/useRoundTime.ts';
import { rowOf } from '../rules/board.ts';
import { pointsTooLate } from '../rules/uploadMachine.ts';
import { StagePage } from '../stage/StagePage.tsx';
import type { PhaseProps } from './phase.ts';
import css from './ShowingScore.module.css';
import { TournamentSummary } from './TournamentSummary.tsx';

/** How a round went, and after the last one what all of them have brought. */
export function ShowingScore({ id, state }: PhaseProps<'showingScore'>) {
  const { results, round, tournament, votingStartTime } = state;
  const say = useText();
  useWorksOffline();
  const userId = useProvider(currentUserStateNotifierProvider, (user) => user?.id) ?? '';
  const late = useProvider(pointsNotifierProvider({ id }), (uploads) => pointsTooLate(uploads, round));
  const own = rowOf(results.rounds[round - 1]?.rows, userId);
  const { rounds } = tournament.config;
  if (votingStartTime === null) return <TournamentSummary state={state} userId={userId} />;
  return (
    <StagePage
      title={say('twist.round', round, rounds.length)}
      end={<NextRoundClock state={state} endsAt={votingStartTime} />}
    >
      <Board roomy className={css.board}>
        {own && (
          <dl className={css.figures}>
            <Figure label={say('twist.yourPlace')}>
              <OrdinalText number={own.place} />
            </Figure>
            <Figure label={say('twist.yourPoints')}>{own.points}</Figure>
            <Figure label={say('twist.yourPrize')}>
              <Won amount={own.prize} size="big" />
            </Figure>
          </dl>
        )}
        {late !== 0 && (
          <p className={text.amber}>{late === 1 ? say('twist.tooLateOne') : say('twist.tooLate', late)}</p>
        )}
      </Board>
    </StagePage>
  );
}

const Won = ({ amount, size }: { readonly amount: Paise; readonly size: 'big' | 'prize' }) => (
  <Money size={size} amount={amount} className={amount > NO_MONEY ? text.green : text.soft} />
);

const Figure = ({ label, children }: { readonly label: ReactNode; readonly children: ReactNode }) => (
  <div className={css.figure}>
    <dt>{label}</dt>
    <dd>{children}</dd>
  </div>
);

function NextRoundClock({
  state,
  endsAt,
}: Pick<PhaseProps<'showingScore'>, 'state'> & { readonly endsAt: number }) {
  const { tournament, round } = state;
  const seconds = tournament.config.rounds[round - 1]!.leaderboardTimeInSeconds;
  return <RoundClock time={useRoundTime(tournament, endsAt, seconds)} />;
}
