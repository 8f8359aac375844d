import { useState } from 'react';
import { useProvider } from '../../container/react.ts';
import { useRoute } from '../../navigation/navigation.ts';
import { walletAfterShowsProvider } from '../data/walletAfterShows.ts';
import { TwistHomePage } from './TwistHomePage.tsx';
import { TwistIntroPage } from './TwistIntroPage.tsx';

export default function GameHome() {
  const { extra } = useRoute('gameHome');
  useProvider(walletAfterShowsProvider);
  // Navigating to this page would close a page that a link has opened over it.
  const [isWelcomed, setWelcomed] = useState(false);
  return extra?.showWelcomeAnimation && !isWelcomed ? (
    <TwistIntroPage onEnd={() => setWelcomed(true)} />
  ) : (
    <TwistHomePage />
  );
}
