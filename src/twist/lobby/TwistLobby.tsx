/*
 * Draws the waiting phase of a tournament: the rounds at the head, the liked kinds and games to
 * try in the middle, then the gate with the crowd, the way out and the start, and tips at the end.
 * The parts draw from the tournament in the phase's state, so a new player count reaches them
 * through props. One unmount signal is shared by the help and the question about leaving.
 */
import { useContainer } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { useUnmountSignal } from '../../services/time/useUnmountSignal.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showMessage } from '../../ui/layers/messages.ts';
import { showConfirmationPopup } from '../../ui/layers/showConfirmationPopup.tsx';
import { RollingNumberText } from '../../ui/motion/RollingNumberText.tsx';
import { TipsTicker } from '../../ui/text/TipsTicker.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { leaveShow } from '../data/leaveShow.ts';
import { HelpKey } from '../help/HelpKey.tsx';
import type { PhaseProps } from '../page/phase.ts';
import type { TwistTournament } from '../records.ts';
import { RoundsBar } from '../rounds/RoundsBar.tsx';
import { mayLeave } from '../rules/openShows.ts';
import { minutesOf } from '../rules/rounds.ts';
import { ShowStart } from '../ShowStart.tsx';
import { revealNeeds, usePreparedScenes } from '../scenes/usePreparedScenes.ts';
import { StagePage } from '../stage/StagePage.tsx';
import { useStageMusic } from '../stage/useStageMusic.ts';
import { GamePreferencesPanel } from './GamePreferencesPanel.tsx';
import { LobbyCrowd } from './LobbyCrowd.tsx';
import { TryGamesCarousel } from './TryGamesCarousel.tsx';
import css from './TwistLobby.module.css';

/** Where the players of a show gather until it begins. Whatever lies over it closes then. */
export function TwistLobby({ state: { tournament } }: PhaseProps<'waitingForPlayers'>) {
  // Passed on as a function and called only when something is opened, so each popup or help page
  // gets the signal of this stay in the lobby.
  const life = useUnmountSignal();
  useStageMusic();
  usePreparedScenes(revealNeeds);
  return (
    <StagePage
      head={<RoundsBar config={tournament.config} />}
      end={<HelpKey topic="tournaments" sound="helpContestDetails" until={life} />}
      className={css.lobby}
    >
      <div className={css.middle}>
        <GamePreferencesPanel tournamentId={tournament.id ?? ''} until={life} />
        <TryGamesCarousel />
      </div>
      <Gate tournament={tournament} until={life} />
      <LobbyTips tournament={tournament} />
    </StagePage>
  );
}

interface GateProps {
  readonly tournament: TwistTournament;
  readonly until: () => AbortSignal;
}

/** Who is in, the way out, and when it begins. */
function Gate({ tournament, until }: GateProps) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const { playerCount, config } = tournament;
  // Seats never fall below the players present: 12 players with a maximum of 10 read 12 / 12.
  const seats = Math.max(playerCount, config.maxPlayers);
  // The same test as on the show's card. A guaranteed show gives the player count alone, any other
  // gives it with the seats.
  const isGuaranteed = config.prizePoolConfig.guaranteedMinPlayers >= config.minPlayersToStart;
  // Free to leave, not free of charge. It also colours the key, which stays tappable when leaving
  // is barred so that it can say why.
  const isFree = mayLeave(tournament);

  const leave = async () => {
    if (!isFree) return showMessage(container, say.plain('twist.cannotLeave'));
    const answer = await showConfirmationPopup(container, ['kit.yes', 'kit.no'], { until: until() });
    // Only an explicit yes leaves. Any other outcome, such as the lobby closing the question,
    // changes nothing.
    if (answer !== 'kit.yes') return;
    // The outcome of leaveShow is not looked at here, and the page closes right after the call.
    leaveShow(container, tournament);
    navigation.pop();
  };
  // The count stands here twice: a full sentence for screen readers, and a rolling figure that is
  // hidden from them.
  return (
    <section className={css.gate}>
      <LobbyCrowd count={playerCount} />
      <p className={css.count}>
        <span className={text.unseen}>
          {isGuaranteed ? say('twist.players', playerCount) : say('twist.playersIn', playerCount, seats)}
        </span>
        <span aria-hidden="true">
          <RollingNumberText value={playerCount} durationMs={1000} />
          {!isGuaranteed && <small>/ {seats}</small>}
        </span>
      </p>
      <OutlinedButton kind={isFree ? 'red' : 'plain'} width={96} button="continueAction" onTap={leave}>
        {say('leaveContest.leave')}
      </OutlinedButton>
      <ShowStart show={tournament} className={css.start} />
    </section>
  );
}

/**
 * The first two tips take their numbers from this show's configuration, while the others are the
 * same for each show.
 */
function LobbyTips({ tournament: { config } }: Pick<GateProps, 'tournament'>) {
  const say = useText();
  const tips = [
    say.plain('twist.tipLasts', minutesOf(config)),
    say.plain('twist.tipRounds', config.rounds.length),
    say.plain('twist.tipSame'),
    say.plain('twist.tipWait'),
    say.plain('twist.tipTop'),
    say.plain('twist.tipInterests'),
    say.plain('twist.tipQuiet'),
  ];
  return (
    <div className={css.tips}>
      <TipsTicker tips={tips} />
    </div>
  );
}
