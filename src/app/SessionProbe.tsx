import { useState } from 'react';
import { apiProvider } from '../api/client.ts';
import { failureText } from '../api/failures.ts';
import { CurrentUser } from '../api/operations/users.ts';
import { GetRMGWallet } from '../api/operations/wallet.ts';
import { sessionEpochProvider } from '../api/sessionEpoch.ts';
import { futureProvider } from '../container/providers.ts';
import { useContainer, useProvider } from '../container/react.ts';
import { authTokenProvider } from '../services/authToken.ts';
import { Board } from '../ui/Board.tsx';
import { formatAmount } from '../ui/formatAmount.ts';
import { showMessage } from '../ui/messages.ts';
import { OutlinedButton } from '../ui/OutlinedButton.tsx';
import text from '../ui/text.module.css';
import styles from './LostPage.module.css';

const isToken = (token: string) => token !== '';

const playerProvider = futureProvider(
  'probedPlayerProvider',
  async (ref) => {
    if (!ref.watch(authTokenProvider, isToken)) return undefined;
    const { send } = ref.read(apiProvider);
    const [{ user }, wallet] = await Promise.all([send(CurrentUser, {}), send(GetRMGWallet, {})]);
    return { name: user.username, balance: wallet.rmgRupees };
  },
  { resetWith: sessionEpochProvider },
);

/** Stands in for home: who is signed in, and what they have. */
export default function SessionProbe() {
  const container = useContainer();
  const isSignedIn = useProvider(authTokenProvider, isToken);
  const { data } = useProvider(playerProvider);
  const [isBusy, setBusy] = useState(false);

  async function reload() {
    setBusy(true);
    container.invalidate(playerProvider);
    try {
      await container.settled(playerProvider);
    } catch (error) {
      const sentence = failureText(error);
      if (sentence) showMessage(container, sentence, { kind: 'error' });
    }
    setBusy(false);
  }

  return (
    <main className={styles.page}>
      <Board roomy className={styles.board}>
        <h1 className={text.head}>{isSignedIn ? (data?.name ?? 'Signed in') : 'Signed out'}</h1>
        {isSignedIn && data && <p className={text.soft}>₹{formatAmount(data.balance)}</p>}
        <OutlinedButton width="wide" busy={isBusy} onTap={reload}>
          Reload
        </OutlinedButton>
      </Board>
    </main>
  );
}
