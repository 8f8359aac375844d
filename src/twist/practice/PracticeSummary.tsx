import { useEffect } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import type { BuiltGame } from '../../games/catalogue.ts';
import { roundPlayNotifierProvider } from '../../games/frame/roundPlay.ts';
import type { GameRoundScope } from '../../games/rules/roundScope.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { serverTimeAt } from '../../services/clock.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import over from './overRound.module.css';
import css from './PracticeSummary.module.css';

interface PracticeSummaryProps {
  readonly game: BuiltGame;
  readonly scope: GameRoundScope;
  /** When the game's time began. */
  readonly openedAtMs: number;
  readonly endsAtMs: number;
}

/** What a practice has brought. */
export function PracticeSummary({ game, scope, openedAtMs, endsAtMs }: PracticeSummaryProps) {
  const { seed, difficulty } = scope;
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const { score, answer } = useProvider(roundPlayNotifierProvider({ game, seed, difficulty }));
  useEffect(() => {
    const flags = container.notifier(ftueStateNotifierProvider);
    if (!flags.state.hasSeenPracticeFTUE) flags.change({ hasSeenPracticeFTUE: true });
  }, [container]);
  return (
    <div className={over.round}>
      <Picture name="people/thumb.svg" className={over.player} />
      <Board role="dialog" aria-label={say.plain('practice.summary')} className={css.board}>
        <h1 className={text.title}>{say('practice.summary')}</h1>
        <p className={css.score}>
          {say('practice.scoreWord')} <b>{score.score}</b>
        </p>
        <OutlinedButton
          width="wide"
          button="practiceSummaryDone"
          properties={{
            score: score.score,
            gameId: game,
            difficulty,
            timeTaken: answer && Math.round(answer.atMs - openedAtMs),
            playerEndsTimer: Math.round(serverTimeAt(container, endsAtMs)),
          }}
          onTap={() => navigation.pop()}
        >
          {say('practice.summaryDone')}
        </OutlinedButton>
      </Board>
    </div>
  );
}
