import { Messages } from '../ui/layers/Messages.tsx';
import { Stage } from '../ui/Stage.tsx';
import { WithTexts } from '../ui/text/useText.tsx';
import { ConnectivityGuard } from './ConnectivityGuard.tsx';
import { FoldableGuard } from './FoldableGuard.tsx';
import { OutageGuard } from './OutageGuard.tsx';
import { Pages } from './Pages.tsx';
import { UpdateGuard } from './UpdateGuard.tsx';
import { VersionWatermark } from './VersionWatermark.tsx';

/** The whole app. */
export const AppRoot = () => (
  <Stage>
    <WithTexts>
      {/* What lies around every page, from the outside in. */}
      <FoldableGuard>
        <VersionWatermark>
          <ConnectivityGuard>
            <OutageGuard>
              <UpdateGuard>
                <Pages />
              </UpdateGuard>
            </OutageGuard>
          </ConnectivityGuard>
        </VersionWatermark>
      </FoldableGuard>
      <Messages />
    </WithTexts>
  </Stage>
);
