/*
 * Follows one tournament from the lobby to the results and renders the view for its present phase.
 * The state comes from currentTournamentProvider, and the table of phases turns its kind into a
 * component. Separately, useProblem judges from the tournament, its boards and the user's document
 * whether the player belongs here. A problem replaces both the view and the pause notice, while
 * the admin menu is rendered in either case.
 */
import { type ComponentType, useEffect, useRef, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { defaultGameOrder } from '../../games/catalogue.ts';
import { useGameScreen } from '../../games/frame/useGameScreen.ts';
import { pictureOf } from '../../games/GameCoverCard.tsx';
import { useNavigation, useRoute, useStaysOpen } from '../../navigation/navigation.ts';
import { clockOffsetProvider } from '../../services/time/clock.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import head from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { useHasRole } from '../../user/roles.ts';
import { AdminMenu } from '../admin/AdminMenu.tsx';
import { currentTournamentProvider } from '../data/currentTournament.ts';
import { forgetEarlierJoin, NAMED_WITHIN_MS } from '../data/joinShow.ts';
import { tournamentDataNotifierProvider } from '../data/tournamentData.ts';
import { twistUserNotifierProvider } from '../data/tournaments.ts';
import { facePictures } from '../lobby/LobbyCrowd.tsx';
import { GAMES_IN_SIGHT } from '../lobby/TryGamesCarousel.tsx';
import { TwistLobby } from '../lobby/TwistLobby.tsx';
import { isPlayer } from '../rules/isPlayer.ts';
import { StagePage } from '../stage/StagePage.tsx';
import { PlayingGame } from './PlayingGame.tsx';
import type { PhaseKind, PhaseProps } from './phase.ts';
import { RevealGame } from './RevealGame.tsx';
import { ShowingScore } from './ShowingScore.tsx';
import css from './TournamentPage.module.css';

/**
 * The mapped type asks for one view for each kind, with the props of that kind. A kind added to
 * the state without a row here does not compile.
 */
const phases: { readonly [Kind in PhaseKind]: ComponentType<PhaseProps<Kind>> } = {
  loading: () => (
    <StagePage>
      <LogoLoader />
    </StagePage>
  ),
  waitingForPlayers: TwistLobby,
  revealGame: RevealGame,
  playingGame: PlayingGame,
  showingScore: ShowingScore,
};

/** Of the lobby, where most players come in. */
export const firstPictures: readonly PictureName[] = [
  ...facePictures,
  ...defaultGameOrder.slice(0, GAMES_IN_SIGHT).map((game) => pictureOf(game)),
  'things/bulb.svg',
];

/** A tournament that the player has joined, where it stands now. Back leaves the page and not the tournament. */
export default function TournamentPage() {
  const { id } = useRoute('tournamentPage').params;
  const container = useContainer();
  useGameScreen();
  // What keepExact returns becomes the cleanup of the effect, so the call is bound to the life of
  // this page.
  useEffect(() => container.notifier(clockOffsetProvider).keepExact(), [container]);
  const state = useProvider(currentTournamentProvider({ id }));
  const problem = useProblem(id);
  // Holds only before and during play. In the lobby and at the results the page makes no such
  // claim.
  useStaysOpen(state.kind === 'revealGame' || state.kind === 'playingGame');
  // The table holds each view to the state of its name.
  const Phase = phases[state.kind] as ComponentType<PhaseProps<PhaseKind>>;
  // A phone that has slept may wake up in the same phase of another round.
  const round = 'round' in state ? state.round : undefined;
  return (
    <div className={css.page}>
      {problem ? <Problem id={id} text={problem} /> : <Phase key={round} id={id} state={state} />}
      {!problem && <PauseNotice id={id} />}
      <AdminMenu id={id} />
    </div>
  );
}

/** Lies over the page of a paused tournament, and takes all touches but those of staff. */
function PauseNotice({ id }: { readonly id: string }) {
  const say = useText();
  // The loose comparison rules out both a tournament that is still undefined and one that is null,
  // before pausedAt is read.
  const isPaused = useProvider(
    tournamentDataNotifierProvider({ id }),
    ({ tournament }) => tournament != null && tournament.pausedAt !== null,
  );
  // Staff see the notice too, but with a class more.
  const isStaff = useHasRole('staff');
  return (
    isPaused && (
      <p className={classes(css.paused, isStaff && css.clear)} role="status">
        {say('round.paused')}
      </p>
    )
  );
}

/**
 * Each value is the reason and at the same time the key of the text shown. Only 'kit.failed'
 * offers another try.
 */
type ProblemText = 'kit.tournamentGone' | 'twist.notIn' | 'twist.noLongerIn' | 'kit.failed';

/**
 * Gives the reason to show instead of the phase, or undefined if all is well or nothing can be
 * said yet. The checks at the end depend on their order: first a tournament that is gone, then
 * data not yet there, and only then whether the player is in.
 */
function useProblem(id: string): ProblemText | undefined {
  const container = useContainer();
  const userId = useProvider(currentUserStateNotifierProvider, (user) => user?.id) ?? '';
  const { tournament, boards, error } = useProvider(tournamentDataNotifierProvider({ id }));
  const { data: document } = useProvider(twistUserNotifierProvider);
  // Turns true once, NAMED_WITHIN_MS after the page opens. Before that, a player who is not found
  // may simply not be named yet, so it is too early to turn them away.
  const [hadTime, setHadTime] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHadTime(true), NAMED_WITHIN_MS);
    return () => clearTimeout(timer);
  }, []);
  // Also false while the tournament or the boards are missing. On its own it therefore does not
  // prove that the player is out.
  const isIn = !!tournament && !!boards && isPlayer(tournament, boards, userId, document);
  // A ref, because it has to outlast the moment when the player drops out: the effect below stops
  // early then, and the last value stays.
  const wasInLobby = useRef(false);
  useEffect(() => {
    if (!isIn) return;
    // Becomes false once the show has a start. Whoever is missing after that can get
    // 'twist.notIn', but no longer 'twist.noLongerIn'.
    wasInLobby.current = tournament.startsAt === null;
    if (wasInLobby.current) forgetEarlierJoin(container, tournament);
  }, [container, isIn, tournament]);
  // The player has left on another phone, or the show was called off. Only before the start is the fee given back.
  const isLetGo = wasInLobby.current && !isIn;
  // Null means that the tournament is gone, undefined that it has not come yet.
  if (tournament === null) return isLetGo ? 'twist.noLongerIn' : 'kit.tournamentGone';
  // Must stand before the use of isLetGo below. If the data is missing for a while, isIn is false
  // and a player from the lobby would be told that they are out. An error counts only while data
  // is missing; with both parts there, it does not cover the game.
  if (!tournament || !boards) return error ? 'kit.failed' : undefined;
  if (isIn) return undefined;
  if (isLetGo) return 'twist.noLongerIn';
  // Two ways to be sure: the time is up and the user's document has come, or the first board has
  // rows already. With 3 rows in it, a player who is not in is told at once; with an empty board,
  // the page goes on waiting.
  const isLate = (hadTime && document !== undefined) || (boards[0]?.length ?? 0) > 0;
  return isLate ? 'twist.notIn' : undefined;
}

function Problem({ id, text }: { readonly id: string; readonly text: ProblemText }) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const { tournament } = useProvider(tournamentDataNotifierProvider({ id }));
  // If the tournament is gone or was never loaded, scheduled cannot be read, and the way out leads
  // to the quick list.
  const list = tournament?.scheduled ? 'megaTwistTournaments' : 'quickTwistTournaments';
  // Invalidates the same provider that useProblem reads, so the message goes by itself when the
  // new data is good.
  const retry = () => container.invalidate(tournamentDataNotifierProvider({ id }));
  // Decides the main action: with a retry, the button to the lists steps back to the plain kind.
  const canRetry = text === 'kit.failed';
  return (
    <StagePage>
      <Board roomy className={css.problem}>
        {canRetry ? (
          <ErrorRetryView message={say(text)} onRetry={retry} />
        ) : (
          <h1 className={head.title}>{say(text)}</h1>
        )}
        <OutlinedButton kind={canRetry ? 'plain' : undefined} width="text" onTap={() => navigation.go(list)}>
          {say('twist.toLists')}
        </OutlinedButton>
      </Board>
    </StagePage>
  );
}
