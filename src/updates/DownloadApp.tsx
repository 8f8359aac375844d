/*
 * Asks for the latest version when the page opens and shows only a retry button until one is
 * known. After that the update state decides the title and whether a download is offered. A
 * version known from before is shown at once, while the new request runs.
 */
import { useEffect, useState } from 'react';
import { useContainer, useProvider } from '../container/react.ts';
import { useNavigation } from '../navigation/navigation.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { AppBackButton } from '../ui/controls/AppBackButton.tsx';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { useText } from '../ui/text/useText.tsx';
import { DownloadSection } from './DownloadSection.tsx';
import { latestVersionProvider, updateProvider } from './data/latestVersion.ts';
import { NotesLink } from './NotesLink.tsx';
import { UpdatePage } from './UpdatePage.tsx';

const TITLES = {
  needed: 'oldApp',
  offered: 'appUpdateAvailable',
  none: 'hamburgerMenu.upToDate',
} as const;

/** The page for updates, which players can also open without a newer version. */
export default function DownloadApp() {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const update = useProvider(updateProvider);
  const isKnown = useProvider(latestVersionProvider) !== null;
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    // A failure sets the flag and the effect stops here. Retry clears it, and as the flag is a
    // dependency, that alone starts the next request.
    if (hasFailed) return;
    container
      .notifier(latestVersionProvider)
      .load()
      .catch((error) => {
        reportFailure(container, 'asking for the latest version', error);
        setHasFailed(true);
      });
  }, [container, hasFailed]);
  // A failed request shows only while no version is known. Otherwise the page keeps to the one it
  // has.
  if (!isKnown) {
    // The button is there from the start and stays busy until the request fails, so a second
    // request cannot be started beside the first.
    return (
      <UpdatePage title={hasFailed && say('kit.failed')} header={<AppBackButton />}>
        <OutlinedButton width="wide" button="retry" busy={!hasFailed} onTap={() => setHasFailed(false)}>
          {say('kit.retry')}
        </OutlinedButton>
      </UpdatePage>
    );
  }
  return (
    <UpdatePage title={say(TITLES[update])} header={<AppBackButton />}>
      <NotesLink onTap={() => navigation.push('releaseNotes')} />
      {update !== 'none' && <DownloadSection />}
    </UpdatePage>
  );
}
