import { useContainer, useProvider } from '../container/react.ts';
import { catalogue, type TwistGame, twistGames } from '../games/catalogue.ts';
import { pictureOf } from '../games/GameCoverCard.tsx';
import { reportFailure } from '../services/log/errorReporter.ts';
import { gameSwitchesProvider, toggleGameSandbox } from '../twist/data/gameSwitches.ts';
import { isInSandbox } from '../twist/rules/gameSwitches.ts';
import surface from '../ui/boards/surfaces.module.css';
import { classes } from '../ui/classes.ts';
import { useTap } from '../ui/controls/useTap.ts';
import { showMessage } from '../ui/layers/messages.ts';
import { ErrorRetryView } from '../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../ui/motion/LogoLoader.tsx';
import { Picture } from '../ui/pictures/Picture.tsx';
import css from './GamesAdminPage.module.css';
import { StaffPage } from './StaffPage.tsx';

/** Lets those who run the live tournaments mark games as experimental. */
const GamesAdminPage = () => (
  <StaffPage title="Games">
    <GamesList />
  </StaffPage>
);
export default GamesAdminPage;

function GamesList() {
  const container = useContainer();
  const { status, data } = useProvider(gameSwitchesProvider);
  if (status === 'error')
    return <ErrorRetryView onRetry={() => container.invalidate(gameSwitchesProvider)} />;
  if (data === undefined) return <LogoLoader />;
  return (
    <ul className={css.games}>
      {twistGames.map((game) => (
        <li key={game}>
          <GameSwitch game={game} isOn={isInSandbox(game, data)} />
        </li>
      ))}
    </ul>
  );
}

function GameSwitch({ game, isOn }: { readonly game: TwistGame; readonly isOn: boolean }) {
  const container = useContainer();
  const toggle = async () => {
    try {
      await toggleGameSandbox(container, game, !isOn);
    } catch (error) {
      reportFailure(container, 'switching a game', error);
      showMessage(container, 'The switch could not be saved');
    }
  };
  return (
    <button
      type="button"
      role="switch"
      aria-checked={isOn}
      className={classes(surface.cut, css.game)}
      {...useTap({ onTap: toggle })}
    >
      <Picture name={pictureOf(game)} className={css.cover} />
      {catalogue[game].displayName}
      <small>Sandbox</small>
      <span className={classes(surface.well, css.switch)}>
        <i className={surface.cut} />
      </span>
    </button>
  );
}
