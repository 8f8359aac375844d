/*
 * Finds the game that the route names, loads its code and then hands over to the practice round.
 * Three things can stand in the round's place: a board saying that the game needs a newer app, a
 * loader, or an error with a retry. Alongside any of these the page watches for the player's own
 * show; once a call comes, the countdown and `ShowAhead` are laid over the page while the practice
 * below stays mounted and learns of it through `isCalled`.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { type TwistGame, twistGameByName } from '../../games/catalogue.ts';
import { gameProvider } from '../../games/frame/roundPlay.ts';
import { useGameScreen } from '../../games/frame/useGameScreen.ts';
import { useRoute } from '../../navigation/navigation.ts';
import { Board } from '../../ui/boards/Board.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../../ui/motion/LogoLoader.tsx';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { ShowAhead } from '../data/ShowAhead.tsx';
import { StagePage } from '../stage/StagePage.tsx';
import { PracticeCountdown } from './PracticeCountdown.tsx';
import { PracticeRound } from './PracticeRound.tsx';
import { useShowCall } from './useShowCall.ts';

/**
 * The second picture is the one that `PracticeSummary` draws at the end of a practice.
 */
export const firstPictures: readonly PictureName[] = ['people/ravi_calm.svg', 'people/thumb.svg'];

/** Half a minute of one game, for free. It ends early when the player's own show begins. */
export default function TryGamePage() {
  // `miniGameId` is only a name from the route and may match no game of the catalogue. Then the
  // board is shown and `Practice` is never mounted, so no code is requested.
  const { miniGameId, difficulty } = useRoute('tryGame').params;
  const say = useText();
  useGameScreen();
  const call = useShowCall();
  const game = twistGameByName(miniGameId);
  return (
    <>
      {game ? (
        <Practice game={game} difficulty={difficulty} isCalled={call !== undefined} />
      ) : (
        <StagePage>
          <Board roomy>
            <h1 className={text.title}>{say('twist.newerGame')}</h1>
          </Board>
        </StagePage>
      )}
      {call && (
        <>
          <PracticeCountdown seconds={call.seconds} />
          <ShowAhead id={call.id} />
        </>
      )}
    </>
  );
}

interface PracticeProps {
  readonly game: TwistGame;
  /**
   * Passed on to `PracticeRound` as it came, undefined included; no default is chosen here.
   */
  readonly difficulty: number | undefined;
  /**
   * True from the first moment of the call, while its seconds are still running down, not only
   * when the show opens.
   */
  readonly isCalled: boolean;
}

/** Its time begins once the game is there. */
function Practice({ game, difficulty, isCalled }: PracticeProps) {
  const say = useText();
  const container = useContainer();
  // The same provider is read and, on a retry, invalidated, so the retry reloads just this game.
  const provider = gameProvider({ game });
  // `data` is tested before `status`: code that is there keeps the round on screen whatever the
  // status says, and the loader covers every state without data that is not an error.
  const code = useProvider(provider);
  if (code.data) return <PracticeRound game={game} difficulty={difficulty} isCalled={isCalled} />;
  return (
    <StagePage>
      {code.status === 'error' ? (
        <Board roomy>
          <ErrorRetryView
            message={say('practice.gameFailed')}
            onRetry={() => container.invalidate(provider)}
          />
        </Board>
      ) : (
        <LogoLoader />
      )}
    </StagePage>
  );
}
