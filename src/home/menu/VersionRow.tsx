import { useProvider } from '../../container/react.ts';
import { packageInfoProvider } from '../../services/appInfo.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import css from './VersionRow.module.css';

/** Which version this is. */
export function VersionRow() {
  const say = useText();
  const { buildNumber } = useProvider(packageInfoProvider);
  return (
    <div className={css.version}>
      <b className={text.bold}>{say('hamburgerMenu.ver', `v${buildNumber}`)}</b>
    </div>
  );
}
