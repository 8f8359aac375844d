import { type ComponentType, useEffect, useState } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { useGameScreen } from '../../games/frame/useGameScreen.ts';
import { useNavigation, useRoute } from '../../navigation/navigation.ts';
import { clockOffsetProvider } from '../../services/clock.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import head from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { hasTwistAdminRole } from '../../user/hasTwistAdminRole.ts';
import { currentTournamentProvider } from '../data/currentTournament.ts';
import { tournamentDataNotifierProvider } from '../data/tournamentData.ts';
import { twistUserNotifierProvider } from '../data/tournaments.ts';
import { isPlayer } from '../rules/isPlayer.ts';
import { StagePage } from '../stage/StagePage.tsx';
import { PlayingGame } from './PlayingGame.tsx';
import type { PhaseKind, PhaseProps } from './phase.ts';
import { RevealGame } from './RevealGame.tsx';
import { ShowingScore } from './ShowingScore.tsx';
import css from './TournamentPage.module.css';
import { WaitingForPlayers } from './WaitingForPlayers.tsx';

const phases: { readonly [Kind in PhaseKind]: ComponentType<PhaseProps<Kind>> } = {
  loading: () => <LogoLoader />,
  waitingForPlayers: WaitingForPlayers,
  revealGame: RevealGame,
  playingGame: PlayingGame,
  showingScore: ShowingScore,
};

/** A tournament that the player has joined, where it stands now. Back leaves the page and not the tournament. */
export default function TournamentPage() {
  const { id } = useRoute('tournamentPage').params;
  const container = useContainer();
  useGameScreen();
  useEffect(() => container.notifier(clockOffsetProvider).keepExact(), [container]);
  const state = useProvider(currentTournamentProvider({ id }));
  const problem = useProblem(id);
  // The table holds each view to the state of its name.
  const Phase = phases[state.kind] as ComponentType<PhaseProps<PhaseKind>>;
  return (
    <div className={css.page}>
      {problem ? <Problem id={id} {...problem} /> : <Phase id={id} state={state} />}
      <PauseNotice id={id} />
    </div>
  );
}

/** Lies over the page of a paused tournament, and takes all touches but those of staff. */
function PauseNotice({ id }: { readonly id: string }) {
  const say = useText();
  const isPaused = useProvider(
    tournamentDataNotifierProvider({ id }),
    ({ tournament }) => tournament != null && tournament.pausedAt !== null,
  );
  const isStaff = useProvider(currentUserStateNotifierProvider, hasTwistAdminRole);
  return (
    isPaused && (
      <p className={classes(css.paused, isStaff && css.clear)} role="status">
        {say('round.paused')}
      </p>
    )
  );
}

/** A player's own document names a tournament that he has just joined, but not at once. */
const NAMED_WITHIN_MS = 10_000;

type ProblemText = 'twist.gone' | 'twist.notIn' | 'kit.failed';

function useProblem(id: string): { readonly text: ProblemText } | undefined {
  const userId = useProvider(currentUserStateNotifierProvider, (user) => user?.id) ?? '';
  const { tournament, boards, error } = useProvider(tournamentDataNotifierProvider({ id }));
  const { data: document } = useProvider(twistUserNotifierProvider);
  const [hadTime, setHadTime] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHadTime(true), NAMED_WITHIN_MS);
    return () => clearTimeout(timer);
  }, []);
  if (tournament === null) return { text: 'twist.gone' };
  if (!tournament || !boards) return error ? { text: 'kit.failed' } : undefined;
  const isLate = hadTime || (boards[0]?.length ?? 0) > 0;
  return isLate && !isPlayer(tournament, boards, userId, document) ? { text: 'twist.notIn' } : undefined;
}

function Problem({ id, text }: { readonly id: string; readonly text: ProblemText }) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const retry = () => container.invalidate(tournamentDataNotifierProvider({ id }));
  return (
    <StagePage>
      <Board roomy className={css.problem}>
        {text === 'twist.notIn' ? (
          <h1 className={head.title}>{say(text)}</h1>
        ) : (
          <ErrorRetryView message={say(text)} onRetry={retry} />
        )}
        <OutlinedButton kind="plain" width="text" onTap={() => navigation.go('home')}>
          {say('twist.home')}
        </OutlinedButton>
      </Board>
    </StagePage>
  );
}
