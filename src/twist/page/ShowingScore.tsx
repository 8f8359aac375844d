/*
 * Shows the results of the current round between rounds, and the whole show once no further round
 * is awaited. The phase state gives results and times, and the one choice kept here is the round
 * that the player has picked. From that choice follow the tabs, the column, the table and whether
 * the summary takes their place. When the view goes away before the result is final, it starts the
 * search for a prize.
 */
import { memo, useEffect, useEffectEvent, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { twistGameByName } from '../../games/catalogue.ts';
import { RoundClock } from '../../games/frame/RoundClock.tsx';
import { TapGuard } from '../../games/frame/TapGuard.tsx';
import { useWorksOffline } from '../../services/phone/connectivity.ts';
import { readServerNow, useServerTime } from '../../services/time/clock.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { useIsPainted } from '../../ui/motion/useIsPainted.ts';
import { countdownText, secondsLeft } from '../../ui/text/countdown.ts';
import { StillDigits } from '../../ui/text/StillDigits.tsx';
import { TipsTicker } from '../../ui/text/TipsTicker.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { useRoundTime } from '../data/useRoundTime.ts';
import { lookForPrizeProvider, noteWinnings } from '../data/walletAfterShows.ts';
import type { TwistTournament } from '../records.ts';
import { RoundsBar } from '../rounds/RoundsBar.tsx';
import { RoundTabs } from '../rounds/RoundTabs.tsx';
import { totalOf } from '../rules/results.ts';
import { phasesOf, playTimes, tournamentTime } from '../rules/whereIs.ts';
import { OwnResultLayer } from '../scenes/OwnResultLayer.tsx';
import { PodiumParty } from '../scenes/PodiumParty.tsx';
import { StagePage } from '../stage/StagePage.tsx';
import { RoundTable } from '../tables/RoundTable.tsx';
import { useLostNote } from '../tables/useLostNote.ts';
import type { PhaseProps } from './phase.ts';
import { RoundInfoColumn } from './RoundInfoColumn.tsx';
import css from './ShowingScore.module.css';
import { TournamentSummary } from './TournamentSummary.tsx';

/** The results of a round. After the last round: the totals, or those of a round that the player chooses. */
export function ShowingScore({ id, state }: PhaseProps<'showingScore'>) {
  const { results, round, tournament, votingStartTime } = state;
  useWorksOffline();
  const container = useContainer();
  const ownId = useProvider(currentUserStateNotifierProvider, (user) => user?.id) ?? '';
  // Undefined until the player picks a round. Then the current round is shown, or the totals if
  // the show is over. RoundTabs gets the setter itself, so a choice needs no other step.
  const [chosen, setChosen] = useState<number>();
  // The table comes first. All else follows in the next frame.
  const isPainted = useIsPainted();
  const winnings = totalOf(results, ownId);
  // The arrow hands back what noteWinnings returns, and React takes that as the cleanup. It must
  // therefore stay either nothing or a function. The effect runs again when the sum changes, as it
  // can when prizes arrive late.
  useEffect(() => noteWinnings(container, id, winnings), [container, id, winnings]);

  const { config } = tournament;
  // Tells that no next round is awaited. This is kept apart from isFinal, which compares the round
  // with the configuration: isOver brings the tabs and the totals and removes the next clock,
  // while isFinal only hides the time to the end of the tournament.
  const isOver = votingStartTime === null;
  const isFinal = round === config.rounds.length;
  // Counts on results.rounds holding an entry for the current round, at round - 1.
  const result = results.rounds[round - 1]!;
  // Without the prizes of its last round nobody can say who has won a show.
  const showsTotals = isOver && chosen === undefined && result.isFinal;
  const lost = useLostNote(id, round, result.rows, ownId);
  // With round 5 current and 2 chosen, everything below shows round 2. The number is also the key
  // of that block, so a change mounts the column and the table afresh.
  const shown = chosen ?? round;
  // Without play times closesAt is 0, and the round then counts as closed from tournament time 0
  // on.
  const { closesAt = 0 } = playTimes(tournament, round) ?? {};
  // Both sides are in tournament time, which is why the server's time is converted first. The
  // table is told to await a result only if this is true, the round in view is the current one and
  // its result is not final.
  const isClosed = useServerTime((now) => tournamentTime(tournament, now) >= closesAt);
  // An effect event reads the values of the latest render. The effect that calls it is set up
  // once, and a plain function would still see the result as it was at the first render.
  const lookForPrize = useEffectEvent(() => {
    if (result.isFinal) return;
    // Passes the time left until the round closes: closesAt 90000 at tournament time 80000 gives
    // 10000. Once the round has closed, the number is 0 or negative.
    container.read(lookForPrizeProvider)(closesAt - tournamentTime(tournament, readServerNow(container)));
  });
  // The inner function is the cleanup, so this runs when the view goes and not when it comes.
  // TournamentPage keys its view by round, so going on to another round counts as leaving too.
  useEffect(() => () => lookForPrize(), []);
  // Follows the round in view and not the current one, so the cover and the table belong together.
  const game = twistGameByName(config.gameIds[shown - 1] ?? '');
  return (
    <StagePage
      start={!isFinal && <TournamentEnd tournament={tournament} />}
      head={
        isOver ? (
          <RoundTabs
            config={config}
            winnings={winnings}
            shown={showsTotals ? undefined : shown}
            onChoose={setChosen}
          />
        ) : (
          <RoundsBar config={config} current={round} winnings={winnings} />
        )
      }
      end={!isOver && <NextRoundClock state={state} endsAt={votingStartTime} />}
      behind={showsTotals && <PodiumParty state={state} />}
      over={
        <>
          {!isOver && <OwnResultLayer id={id} state={state} userId={ownId} />}
          <TapGuard />
        </>
      }
      className={css.content}
    >
      {showsTotals ? (
        <TournamentSummary state={state} ownId={ownId} />
      ) : (
        <div key={shown} className={css.round}>
          <div className={css.info}>
            {isPainted && (
              <RoundInfoColumn tournament={tournament} game={game} round={shown} isPast={shown !== round} />
            )}
          </div>
          <RoundTable
            id={id}
            round={shown}
            result={results.rounds[shown - 1]!}
            game={game}
            ownId={ownId}
            isAwaited={isClosed && shown === round && !result.isFinal}
          />
        </div>
      )}
      <div className={css.tips}>
        {showsTotals && lost ? (
          <p className={classes(surface.cut, text.amber, css.lost)}>{lost}</p>
        ) : (
          isPainted && <ScoreTips key={`${isOver}`} isOver={isOver} />
        )}
      </div>
    </StagePage>
  );
}

/** They stay as they are while the table changes. */
const ScoreTips = memo(({ isOver }: { readonly isOver: boolean }) => {
  const say = useText();
  const tips = [say.plain('twist.tipLucky'), say.plain('practice.tipVariety')];
  // The tip on the bar is put in front only after the show. The parent's key changes with isOver,
  // so the ticker mounts anew with the new list.
  return <TipsTicker tips={isOver ? [say.plain('twist.tipBar'), ...tips] : tips} />;
});

function TournamentEnd({ tournament }: { readonly tournament: TwistTournament }) {
  const say = useText();
  // The show ends with its last phase. If there are no phases the end is 0.
  const endsAt = phasesOf(tournament).at(-1)?.endsAt ?? 0;
  const left = useServerTime((now) => secondsLeft(endsAt, tournamentTime(tournament, now)));
  return (
    <p className={classes(css.end, text.edged)}>
      {say(
        'twist.endsIn',
        <b className={text.amber}>
          <StillDigits>{countdownText(left, say.plain('kit.timeUnits'))}</StillDigits>
        </b>,
      )}
    </p>
  );
}

/**
 * Rendered only while votingStartTime is a number. As a component of its own it can call the hook
 * for the clock without a condition, which ShowingScore itself could not do.
 */
function NextRoundClock({
  state,
  endsAt,
}: Pick<PhaseProps<'showingScore'>, 'state'> & { readonly endsAt: number }) {
  const { tournament, round } = state;
  // The length of the whole wait, taken from the round just played, while endsAt says when it is
  // up.
  const seconds = tournament.config.rounds[round - 1]!.leaderboardTimeInSeconds;
  return <RoundClock time={useRoundTime(tournament, endsAt, seconds)} />;
}
