import { Messages } from '../ui/layers/Messages.tsx';
import { Stage } from '../ui/Stage.tsx';
import { WithTexts } from '../ui/text/useText.tsx';
import { AccountLockGuard } from './covers/AccountLockGuard.tsx';
import { ConnectivityGuard } from './covers/ConnectivityGuard.tsx';
import { FoldableGuard } from './covers/FoldableGuard.tsx';
import { OutageGuard } from './covers/OutageGuard.tsx';
import { UpdateGuard } from './covers/UpdateGuard.tsx';
import { Pages } from './routing/Pages.tsx';
import { VersionWatermark } from './VersionWatermark.tsx';

/** The whole app. */
export const AppRoot = () => (
  <Stage>
    <WithTexts>
      {/* These surround every page. */}
      <FoldableGuard>
        <VersionWatermark>
          <ConnectivityGuard>
            <OutageGuard>
              <UpdateGuard>
                <AccountLockGuard>
                  <Pages />
                </AccountLockGuard>
              </UpdateGuard>
            </OutageGuard>
          </ConnectivityGuard>
        </VersionWatermark>
      </FoldableGuard>
      <Messages />
    </WithTexts>
  </Stage>
);
