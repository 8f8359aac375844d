import { useRoute } from '../../navigation/navigation.ts';
import { TwistHomePage } from './TwistHomePage.tsx';
import { TwistIntroPage } from './TwistIntroPage.tsx';

export default function GameHome() {
  const { extra } = useRoute('gameHome');
  return extra?.showWelcomeAnimation ? <TwistIntroPage /> : <TwistHomePage />;
}
