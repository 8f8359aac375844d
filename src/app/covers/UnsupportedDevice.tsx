/*
 * Tells the player that the app runs on phones only, shows its version and offers to report the
 * problem by mail. The guard decides when it is shown; the page reads the fold only for its title.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { packageInfoProvider } from '../../services/config/appInfo.ts';
import { SUPPORT_ADDRESS } from '../../services/config/supportAddress.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { openLink } from '../../ui/controls/openLinks.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { hasFoldProvider } from './hasFold.ts';
import { Notice } from './Notice.tsx';

/**
 * Spaces are written as %20 because this is an address: subject and body are parts of its query
 * and must stay percent-encoded when the words change.
 */
const MAIL =
  `mailto:${SUPPORT_ADDRESS}?subject=Tabs%20not%20supported` +
  '&body=I%20am%20facing%20an%20issue%20with%20Tarvelin%20on%20my%20tablet.';

export default function UnsupportedDevice() {
  const container = useContainer();
  const say = useText();
  // Any value but true, also one that has not arrived yet, leads to the title for tablets.
  const hasFold = useProvider(hasFoldProvider, ({ data }) => data === true);
  const { version } = useProvider(packageInfoProvider);
  return (
    <Notice picture="svgs/warning.svg" title={say(hasFold ? 'guard.foldableTitle' : 'guard.tabletTitle')}>
      <p>{say('guard.phonesOnly')}</p>
      <p>{say('guard.displaySize')}</p>
      <p className={text.soft}>{say('hamburgerMenu.ver', `v${version}`)}</p>
      <OutlinedButton
        width="wide"
        button="reportTabsUnsupported"
        onTap={() => openLink(container, MAIL, say.plain('kit.mail'))}
      >
        {say('kit.report')}
      </OutlinedButton>
    </Notice>
  );
}
