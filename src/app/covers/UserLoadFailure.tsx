/*
 * Tells the player that their data could not be loaded and offers two ways on: loading the user
 * again, or logging out. The retry key starts with its countdown, since `isReadyAtFirst` is not
 * set, while logging out can be tapped at once and goes through a popup.
 */
import { showLogOutPopup } from '../../auth/session/showLogOutPopup.tsx';
import { useContainer } from '../../container/react.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { appDataLoaderNotifierProvider } from '../start/appData.ts';
import { Notice } from './Notice.tsx';
import { RetryButton } from './RetryButton.tsx';

export default function UserLoadFailure() {
  const say = useText();
  const container = useContainer();
  return (
    <Notice picture="svgs/white_logomark.svg" title={say('guard.userFailedTitle')}>
      <p>{say('guard.userFailed')}</p>
      <RetryButton onRetry={() => container.notifier(appDataLoaderNotifierProvider).reloadCurrentUser()} />
      {/* The way out when the server refuses a session without ending it. */}
      <OutlinedButton kind="plain" width="wide" onTap={() => showLogOutPopup(container)}>
        {say('settingsScreen.logOut')}
      </OutlinedButton>
    </Notice>
  );
}
