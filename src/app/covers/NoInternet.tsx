/*
 * Draws the page that `ConnectivityGuard` lays over the app, with a picture, a text and a key to
 * try again. Trying again first drops the known online state and then loads the current user anew.
 */
import { useContainer } from '../../container/react.ts';
import { isOnlineProvider } from '../../services/phone/connectivity.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { appDataLoaderNotifierProvider } from '../start/appData.ts';
import css from './NoInternet.module.css';
import { RetryButton } from './RetryButton.tsx';

export default function NoInternet() {
  const say = useText();
  const container = useContainer();
  // The promise of the reload is returned because `RetryButton` awaits it: the key stays busy
  // until it settles, and the next 30 seconds are counted from then.
  const retry = () => {
    container.invalidate(isOnlineProvider);
    return container.notifier(appDataLoaderNotifierProvider).reloadCurrentUser();
  };
  return (
    <main className={css.page}>
      <Board className={css.board}>
        <div className={classes(surface.inset, css.scene)}>
          <Picture name="places/offline.svg" className={css.place} />
        </div>
        <Picture name="no_internet/lost_kite.svg" className={css.kite} />
        <div className={css.content}>
          <h1 className={text.mega}>{say('guard.offlineTitle')}</h1>
          <p>{say('guard.offline')}</p>
          <RetryButton onRetry={retry} />
        </div>
      </Board>
    </main>
  );
}
