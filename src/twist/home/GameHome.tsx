/*
 * Decides what the show's home begins with: the intro, if the route asks for it, and then the home
 * page in the same place.
 */
import { useState } from 'react';
import { useProvider } from '../../container/react.ts';
import { useRoute } from '../../navigation/navigation.ts';
import type { PictureName } from '../../ui/pictures/Picture.tsx';
import { walletAfterShowsProvider } from '../data/walletAfterShows.ts';
import { TwistHomePage } from './TwistHomePage.tsx';
import { TwistIntroPage } from './TwistIntroPage.tsx';

/**
 * The same three lines that TwistIntroPage draws.
 */
export const firstPictures: readonly PictureName[] = [
  'twist_tournaments/line_left.webp',
  'twist_tournaments/line_right.webp',
  'twist_tournaments/line_bottom.webp',
];

export default function GameHome() {
  const { extra } = useRoute('gameHome');
  // The value is not used; the call keeps the provider in use while this page is mounted.
  useProvider(walletAfterShowsProvider);
  // Navigating to this page would close a page that a link has opened over it.
  const [isWelcomed, setWelcomed] = useState(false);
  // A route without extra goes straight to the home page.
  return extra?.showWelcomeAnimation && !isWelcomed ? (
    <TwistIntroPage onEnd={() => setWelcomed(true)} />
  ) : (
    <TwistHomePage />
  );
}
