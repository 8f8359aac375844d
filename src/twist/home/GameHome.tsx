import { TwistHomePage } from './TwistHomePage.tsx';

export default function GameHome() {
  return <TwistHomePage />;
}
