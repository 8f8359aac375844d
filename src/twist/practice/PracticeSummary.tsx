/*
 * Draws the dialog that closes a practice: a picture, the score and one button that leaves the
 * page. The score and the duration arrive ready in `result`; the one value worked out here is the
 * end of the practice, turned into server time for the button's properties. Showing the dialog
 * also marks the practice introduction as seen in the player's flags, once the first render is
 * done.
 */
import { useEffect } from 'react';
import { useContainer } from '../../container/react.ts';
import type { TwistGame } from '../../games/catalogue.ts';
import type { GameRoundScope } from '../../games/rules/roundScope.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { serverTimeAt } from '../../services/time/clock.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import over from './overRound.module.css';
import css from './PracticeSummary.module.css';
import type { PracticeGameState } from './practiceState.ts';

export interface PracticeSummaryProps {
  readonly game: TwistGame;
  readonly scope: GameRoundScope;
  /**
   * Not server time yet: `serverTimeAt` converts it below, and the button's properties carry the
   * converted value, rounded to a whole number.
   */
  readonly endsAtMs: number;
  /**
   * Narrowed to the one state that has a final score, so the caller must have checked `kind`
   * before it renders this.
   */
  readonly result: Extract<PracticeGameState, { readonly kind: 'showingScore' }>;
}

/** The score of a practice. */
export function PracticeSummary({ game, scope, endsAtMs, result }: PracticeSummaryProps) {
  const { score, lastScoreUpdateDuration } = result;
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  // The flag changes in an effect and not during rendering, because other components may listen to
  // the same notifier and must not be updated in the middle of a render.
  useEffect(() => {
    const flags = container.notifier(ftueStateNotifierProvider);
    // The check makes a repeated run harmless: a flag that is already set is not written again.
    if (!flags.state.hasSeenPracticeFTUE) flags.change({ hasSeenPracticeFTUE: true });
  }, [container]);
  return (
    <div className={over.round}>
      <Picture name="people/thumb.svg" className={over.player} />
      <Board role="dialog" aria-label={say.plain('practice.summary')} className={css.board}>
        <h1 className={text.title}>{say('practice.summary')}</h1>
        <p className={css.score}>
          {say('practice.scoreWord')} <b>{score}</b>
        </p>
        <OutlinedButton
          width="wide"
          button="practiceSummaryDone"
          properties={{
            score,
            gameId: game,
            difficulty: scope.difficulty,
            timeTaken: lastScoreUpdateDuration,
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
