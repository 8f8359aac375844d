/*
 * Shows the build number next to a line that says whether a newer version exists, and adds the
 * update key only if one does. The row does not know how an update is made: it calls onUpdate, and
 * the menu decides where that leads.
 */
import { useProvider } from '../../container/react.ts';
import { packageInfoProvider } from '../../services/config/appInfo.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { updateProvider } from '../../updates/data/latestVersion.ts';
import css from './VersionRow.module.css';

/** The installed version, and a key to update it. */
export function VersionRow({ onUpdate }: { onUpdate: () => void }) {
  const say = useText();
  const { buildNumber } = useProvider(packageInfoProvider);
  // Every value but 'none' counts as an update. The text and the key both depend on this one flag,
  // so they cannot contradict each other.
  const hasUpdate = useProvider(updateProvider) !== 'none';
  return (
    <div className={css.version}>
      <p>
        <b className={text.bold}>{say('hamburgerMenu.ver', `v${buildNumber}`)}</b>
        <span className={text.soft}>
          {say(hasUpdate ? 'hamburgerMenu.newVersion' : 'hamburgerMenu.upToDate')}
        </span>
      </p>
      {hasUpdate && (
        <OutlinedButton kind="plain" width="text" onTap={onUpdate}>
          {say('hamburgerMenu.update')}
        </OutlinedButton>
      )}
    </div>
  );
}
