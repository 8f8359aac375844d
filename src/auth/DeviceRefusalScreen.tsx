/*
 * Shows why this device was refused and offers two ways on: leaving, which ends the session, or
 * reporting the case by mail. The route's message decides what the board shows, either a fixed
 * page of advice or the message itself. Whether a token is present decides what the back key does.
 */
import { useContainer, useProvider } from '../container/react.ts';
import { useBackKey, useNavigation, useRoute } from '../navigation/navigation.ts';
import { authTokenProvider } from '../services/authToken.ts';
import { SUPPORT_ADDRESS } from '../services/supportAddress.ts';
import { Board } from '../ui/boards/Board.tsx';
import { PageHeader } from '../ui/boards/PageHeader.tsx';
import { OutlinedButton } from '../ui/controls/OutlinedButton.tsx';
import { openLink } from '../ui/controls/openLinks.ts';
import { Picture } from '../ui/pictures/Picture.tsx';
import text from '../ui/text/text.module.css';
import css from './DeviceRefusalScreen.module.css';
import { ALREADY_REGISTERED } from './deviceRule.ts';
import { fingerprintNotifierProvider } from './fingerprint.ts';
import { endSession } from './logOut.ts';

/**
 * Each sentence is also its own React key in the list, so no two may be the same.
 */
const WAYS = [
  'Disable your VPN if you are using any.',
  'Do not use a rooted device.',
  'Do not use emulators.',
  'Do not tamper with any device settings such as theme, font etc.',
  'Do not tamper with your device in any way.',
  'Restart your app if you have followed any of the above steps.',
];

const Advice = () => (
  <>
    <Picture name="svgs/warning.svg" className={css.picture} />
    <p className={text.head}>
      Oops! Seems like you already have another Tarvelin account, please login to that account.
    </p>
    <p className={text.bold}>If you only have 1 account, try these steps:</p>
    <ul className={css.ways}>
      {WAYS.map((way) => (
        <li key={way}>{way}</li>
      ))}
    </ul>
  </>
);

/** A mail for whoever looks into the case; the id tells them which identification it was. */
export const reportAddress = (requestId: string | null | undefined): string =>
  `mailto:${SUPPORT_ADDRESS}${requestId ? `?body=${encodeURIComponent(`Investigation ID :- ${requestId}`)}` : ''}`;

/**
 * The message has two roles. If it equals ALREADY_REGISTERED it is a marker and Advice replaces
 * it; any other value is shown to the player word for word. The report button sends it to
 * analytics unchanged in both cases.
 */
export default function DeviceRefusalScreen() {
  const container = useContainer();
  const navigation = useNavigation();
  const { message } = useRoute('fingerPrintErrorScreen').params;
  const isSignedIn = useProvider(authTokenProvider, (token) => token !== '');
  // The order matters: the page stays until the session has ended, and if endSession fails, pop is
  // not reached.
  const leave = async () => {
    await endSession(container);
    navigation.pop();
  };
  // The gesture ends the session first; the page can be left after that.
  useBackKey(isSignedIn ? () => endSession(container) : undefined);

  // The ids may be missing, or the request id null. The mail then opens with the address alone.
  // With the id 42 the body is encoded as Investigation%20ID%20%3A-%2042, so spaces and the colon
  // survive inside the link.
  const report = async () => {
    const ids = await container.notifier(fingerprintNotifierProvider).fetchFingerprintIds();
    await openLink(container, reportAddress(ids?.requestId), 'mail');
  };
  return (
    <main className={css.page}>
      <PageHeader onBack={leave} />
      <Board roomy className={css.board}>
        {message === ALREADY_REGISTERED ? <Advice /> : <p className={text.head}>{message}</p>}
        <OutlinedButton
          width="wide"
          button="appealForFingerPrintCorrection"
          properties={{ message }}
          onTap={report}
        >
          Report
        </OutlinedButton>
      </Board>
    </main>
  );
}
