import { fingerprintNotifierProvider } from '../../auth/device/fingerprint.ts';
import { sessionExpiryProvider } from '../../auth/session/sessionExpiry.ts';
import { futureProvider } from '../../container/providers.ts';
import { useProvider } from '../../container/react.ts';
import { platformProvider } from '../../platform/platform.ts';
import { authTokenProvider } from '../../services/session/authToken.ts';
import { CopyableInfoRow } from '../../ui/hints/CopyableInfoRow.tsx';
import { CountdownText } from '../../ui/text/CountdownText.tsx';
import { ActionKey } from '../../user/actions/ActionKey.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { deleteMe } from '../accountActions.ts';
import css from './tool.module.css';

const pushTokenProvider = futureProvider('pushTokenProvider', (ref) =>
  ref.read(platformProvider).push.token(),
);

const SHOWN_OF_TOKEN = 30;

/** The signed-in player and the identifiers of this phone. */
export function UserDetailsPage() {
  const user = useProvider(currentUserStateNotifierProvider);
  const token = useProvider(authTokenProvider);
  const { data: expiresAt } = useProvider(sessionExpiryProvider);
  const { data: pushToken } = useProvider(pushTokenProvider);
  const fingerprint = useProvider(fingerprintNotifierProvider);
  return (
    <div>
      <h2 className={css.heading}>Tap to copy</h2>
      <CopyableInfoRow title="User ID" value={user?.id ?? ''} copiedMessage="UserID copied to clipboard" />
      {token !== '' && (
        <CopyableInfoRow
          title="User Token ID"
          value={`${token.slice(0, SHOWN_OF_TOKEN)}...`}
          copyText={token}
          copiedMessage="User token ID copied"
        />
      )}
      {expiresAt && (
        <p className={css.expiry}>
          Token expires in
          <b>
            <CountdownText target={expiresAt} />
          </b>
        </p>
      )}
      {user?.phoneNumber && (
        <CopyableInfoRow title="Phone Number" value={user.phoneNumber} copiedMessage="Phone number copied" />
      )}
      <CopyableInfoRow
        title="Fingerprint"
        value={
          FINGERPRINT[fingerprint.kind] ?? (('fingerprint' in fingerprint && fingerprint.fingerprint) || '')
        }
        copiedMessage="Fingerprint copied"
      />
      {user?.fingerprint && (
        <CopyableInfoRow
          title="User FingerPrint"
          value={`${user.fingerprint}...`}
          copyText={user.fingerprint}
          copiedMessage="User fingerprint copied"
        />
      )}
      <CopyableInfoRow title="FCM Token" value={pushToken ?? ''} copiedMessage="FCM Token copied" />
      <div className={css.tool}>
        <ActionKey action={deleteMe} subject={user ?? undefined} kind="red" />
      </div>
    </div>
  );
}

const FINGERPRINT: Readonly<Record<string, string>> = {
  notInitialised: 'Not init',
  initialised: 'Initialised Just now',
};
