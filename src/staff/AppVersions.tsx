import { useContainer, useNotifier, useProvider } from '../container/react.ts';
import { DOWNLOAD_HOST } from '../services/config/hosts.ts';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { TrackedTapArea } from '../ui/controls/TrackedTapArea.tsx';
import { LogoLoader } from '../ui/motion/LogoLoader.tsx';
import { DownloadSection } from '../updates/DownloadSection.tsx';
import { appDownloadProvider } from '../updates/data/appDownload.ts';
import { publishedVersionsProvider } from '../updates/data/publishedVersions.ts';
import css from './AppVersions.module.css';

/** Lets staff install any published version. */
export function AppVersions() {
  const container = useContainer();
  const { data: versions, error } = useProvider(publishedVersionsProvider);
  const download = useNotifier(appDownloadProvider);
  if (error) {
    return (
      <OutlinedButton width="wide" onTap={() => container.invalidate(publishedVersionsProvider)}>
        Retry to get app list
      </OutlinedButton>
    );
  }
  if (!versions) return <LogoLoader />;
  if (versions.length === 0) return <p className={css.versions}>There is no list of versions</p>;
  return (
    <div className={css.versions}>
      <DownloadSection />
      {versions.map(({ key, lastModified }) => (
        <TrackedTapArea
          key={key.t}
          hasText
          className={css.row}
          onTap={() => download.install(`${DOWNLOAD_HOST}${key.t}`)}
        >
          <b>{key.t}</b>
          <span>{lastModified.t}</span>
        </TrackedTapArea>
      ))}
    </div>
  );
}
